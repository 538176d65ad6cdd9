#pragma once
#include <SDL.h>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Whether the window still holds the last frame when the next one is drawn. Nobody promises that, and
 * graphics cards may change their mind; so only drawing in software is trusted, where a copy of our own would
 * cost most, and only after the first frames have shown it: a pixel in the corner of each is one shade apart.
 */
class WindowMemory {
public:
    explicit WindowMemory(SDL_Renderer* renderer);

    bool isSure() const { return heldFrames == framesToBeSure; }
    /** Before a frame is drawn into a window of that size. */
    void look(Size window);
    /** After a whole one was drawn. */
    void mark();

private:
    /** More than any window has buffers. */
    static constexpr int framesToBeSure = 4;

    SDL_Renderer* renderer;
    bool mayHold;
    int heldFrames = 0;
    /** Of the pixel that the last frame left; none yet. */
    Uint8 shade = 0;
    Size size;
};

}  // namespace engine
