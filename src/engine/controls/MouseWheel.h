#pragma once
#include "engine/drawing/Geometry.h"

namespace engine {

class Stage;

/** Scrolls the innermost container under the pointer whose content is longer than its view. Positive
 * `notches` scroll up. */
void turnWheel(Stage& stage, Point pixel, double notches);

}  // namespace engine
