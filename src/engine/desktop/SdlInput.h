#pragma once
#include <SDL.h>

#include "engine/drawing/Geometry.h"

namespace engine {

/** Passes touches, the mouse and keys to the running program, and ignores other events. The left mouse button
 * acts as a finger, and Escape as the back key. `window` is the size of the window in pixels. `density` is
 * the number of pixels for one unit of the mouse positions in the event. */
void takeInput(const SDL_Event& event, Size window, double density);

}  // namespace engine
