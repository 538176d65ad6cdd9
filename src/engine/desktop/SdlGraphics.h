#pragma once
#include <SDL.h>

#include <memory>
#include <span>

#include "engine/desktop/KeptFrame.h"

namespace engine {

/** Draws batches with an SDL renderer and keeps its copies of the pages. */
class SdlGraphics {
public:
    explicit SdlGraphics(SDL_Window* window, Uint32 flags);
    ~SdlGraphics();
    SdlGraphics(const SdlGraphics&) = delete;

    void draw(std::span<const Batch> batches);
    void prepare(TexturePage& page) { copyOf(page); }
    /** Draws them in the window. */
    void show(std::span<const Batch> batches) {
        kept.show(batches, [&] { draw(batches); });
    }
    /** Draws into a picture of that size instead of the window, and reads it back. */
    Bitmap drawToBitmap(std::span<const Batch> batches, int width, int height);
    /** The device forgot everything; the next frame brings it back. */
    void forgetCopies() { ++*generation, kept.forget(); }

private:
    struct Copy;
    /** Nothing when there is no room for one: a picture that is missing hurts less than a game that ends. */
    SDL_Texture* copyOf(TexturePage& page);
    /** Of a page that has a copy: one for what is shown much smaller than it is stored. */
    SDL_Texture* halvedCopyOf(TexturePage& page, int times);
    SDL_Texture* halve(SDL_Texture* texture);
    void drawPieces(const Batch& batch);

    SDL_Renderer* renderer;
    KeptFrame kept{renderer};
    /** Copies of an older generation are void. Pages outlive the renderer, so they look at this, not at it.
     */
    std::shared_ptr<int> generation = std::make_shared<int>(0);
};

}  // namespace engine
