#pragma once
#include "engine/drawing/Geometry.h"

namespace engine {

class Stage;

/** Scrolls what lies under the pointer and is longer than its window; up is positive. */
void turnWheel(Stage& stage, Point pixel, double notches);

}  // namespace engine
