#include "engine/desktop/WindowMemory.h"

#include <array>
#include <string_view>
#include <utility>

namespace engine {
namespace {

constexpr SDL_Rect windowCorner{0, 0, 1, 1};

bool drawsInSoftware(SDL_Renderer* renderer) {
    constexpr unsigned nameOfDevice = 0x1F01;  // the value of GL_RENDERER
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(renderer, &info) != 0 || info.name != std::string_view("opengl")) return false;
    const auto textOf = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* device = textOf ? textOf(nameOfDevice) : nullptr;
    return device && std::string_view(device).starts_with("llvmpipe");
}

}  // namespace

WindowMemory::WindowMemory(SDL_Renderer* renderer) : renderer(renderer), mayHold(drawsInSoftware(renderer)) {}

void WindowMemory::look(Size window) {
    if (!mayHold || isSure()) return;
    // A window of another size has new buffers. The client must test again whether they keep the last frame.
    if (std::exchange(size, window) != window) heldFrames = shade = 0;
    if (shade == 0) return;
    std::array<Uint8, 4> held{};
    SDL_RenderReadPixels(renderer, &windowCorner, SDL_PIXELFORMAT_RGBA32, held.data(), int(held.size()));
    mayHold = held[0] == shade;
    if (mayHold) ++heldFrames;
}

void WindowMemory::mark() {
    if (!mayHold || isSure()) return;
    SDL_SetRenderDrawColor(renderer, ++shade, 0, 0, 255);
    SDL_RenderFillRect(renderer, &windowCorner);
}

}  // namespace engine
