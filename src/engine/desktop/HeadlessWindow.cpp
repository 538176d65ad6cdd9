#include "engine/desktop/HeadlessWindow.h"

#include <SDL.h>

#include "engine/Runtime.h"
#include "engine/desktop/SdlGraphics.h"

namespace engine {

/** A hidden window of SDL's offscreen driver. Frames are drawn into textures, which can have any size. */
class OffscreenCanvas {
public:
    OffscreenCanvas() {
        SDL_setenv("SDL_VIDEODRIVER", "offscreen", 1);
        SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            throw std::runtime_error(std::string("no screen: ") + SDL_GetError());
        window = SDL_CreateWindow("", 0, 0, 64, 64, SDL_WINDOW_OPENGL);
        graphics = std::make_unique<SdlGraphics>(window, 0);
    }
    ~OffscreenCanvas() {
        graphics.reset();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    OffscreenCanvas(const OffscreenCanvas&) = delete;

    SDL_Window* window;
    std::unique_ptr<SdlGraphics> graphics;
};

HeadlessWindow::HeadlessWindow(Size size) : stageSize(size) {}
HeadlessWindow::~HeadlessWindow() = default;

void HeadlessWindow::resize(Size size) {
    stageSize = size;
    runtime().windowResized(size);
}

void HeadlessWindow::show(std::span<const Batch> batches) {
    ++framesShown;
    drawCalls = batches.size();
}

Bitmap HeadlessWindow::snapshot() {
    if (!canvas) canvas = std::make_unique<OffscreenCanvas>();
    return canvas->graphics->drawToBitmap(runtime().painter().batches(), int(stageSize.width),
                                          int(stageSize.height));
}

}  // namespace engine
