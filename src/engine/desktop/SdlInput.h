#pragma once
#include <SDL.h>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Tells the running program of fingers, mouse and keys; other events are none of its business. The left mouse
 * button is a finger, Escape is the back key. The window has that size in pixels, and so many of them for one
 * of the units in which the system tells places.
 */
void takeInput(const SDL_Event& event, Size window, double density);

}  // namespace engine
