#pragma once
#include <SDL.h>

#include <functional>

#include "engine/drawing/FrameChanges.h"

namespace engine {

/**
 * Shows frames in the window. While little changes from one to the next, it keeps the last one and has only
 * that little drawn anew; while much does, it costs nothing.
 */
class KeptFrame {
public:
    explicit KeptFrame(SDL_Renderer* renderer) : renderer(renderer) {}

    /** The frame is drawn by the call: whole, or where the clip rectangle lies. */
    void show(std::span<const Batch> frame, const std::function<void()>& draw);
    /** The device forgot it. */
    void forget() { texture = nullptr; }

private:
    std::optional<Rectangle> littleChange(std::span<const Batch> frame, Size window);
    bool fits(Size window);

    SDL_Renderer* renderer;
    SDL_Texture* texture = nullptr;
    Size size;
    bool isCurrent = false;
    FrameChanges changes;
    int quietFrames = 0, framesUntilLook = 0;
};

}  // namespace engine
