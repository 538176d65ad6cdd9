#pragma once
#include <SDL.h>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Finds out whether the window still contains the last frame when the next one is drawn. If it does, the
 * program needs no copy of the frame.
 *
 * For this test, the first frames get a pixel in their corner, each in another shade. The window passes the
 * test if it still contains this pixel whenever the next frame is about to be drawn.
 *
 * The test is made only if the processor draws the frames. Copies of frames take the most time then. With a
 * graphics card, the result could change at any time.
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
    /** The test ends successfully after this many frames. A window has fewer buffers, so each buffer was
     * tested by then. */
    static constexpr int framesToBeSure = 4;

    SDL_Renderer* renderer;
    bool mayHold;
    int heldFrames = 0;
    /** The shade in the corner of the last frame, or 0 if no frame has been marked yet. */
    Uint8 shade = 0;
    Size size;
};

}  // namespace engine
