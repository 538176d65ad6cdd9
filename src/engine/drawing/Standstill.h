#pragma once
#include <optional>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Finds out whether an object on the screen is moving. A single change isn't a movement, for example when the
 * window gets another size. An object that changes its box again and again is moving until the box has stayed
 * the same for a moment.
 */
class Standstill {
public:
    /** Called for each frame with the object's present box on the screen. While the object is moving, the
     * stage draws another frame a moment later. */
    bool isStill(const Rectangle& box);

private:
    std::optional<Rectangle> last;
    double changedAt = -1e9;
    bool isMoving = false;
};

}  // namespace engine
