#pragma once
#include <SDL.h>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Finds out whether the window still contains the last frame when the next one is drawn. If it does, the
 * program needs no copy of the frame.
 *
 * This is tried only when the processor draws instead of a graphics card. A copy costs most time there, and a
 * graphics card may change its behaviour at any time. Each of the first frames gets a pixel of another shade
 * in its corner. The window is trusted if the next frame always finds this pixel.
 */
class WindowMemory {
public:
    explicit WindowMemory(SDL_Renderer* renderer);

    bool isSure() const { return heldFrames == framesToBeSure; }
    /** Called before each frame, with the size of the window. Checks the pixel in the corner. */
    void look(Size window);
    /** Called after a whole frame was drawn. Puts the next shade into the pixel in the corner. */
    void mark();

private:
    /** The number of frames that must be found again. No window has as many buffers. */
    static constexpr int framesToBeSure = 4;

    SDL_Renderer* renderer;
    bool mayHold;
    int heldFrames = 0;
    /** The shade in the corner of the last frame, or 0 if no frame has been marked yet. */
    Uint8 shade = 0;
    Size size;
};

}  // namespace engine
