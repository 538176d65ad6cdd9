#pragma once
#include <optional>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Tells something that stays where it is from what moves or grows. What was put elsewhere once, as in another
 * window, stays there from then on; what goes on changing its box moves, until it has rested for a while.
 */
class Standstill {
public:
    /** Asked for each frame with the box as it is then. Once a moving thing may rest, it is drawn again. */
    bool isStill(const Rectangle& box);

private:
    std::optional<Rectangle> last;
    double changedAt = -1e9;
    bool isMoving = false;
};

}  // namespace engine
