#pragma once
#include <optional>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Finds out whether something on the screen is moving. A single change isn't a movement, for example when the
 * window gets another size. Something that changes its box again and again is moving until the box has stayed
 * the same for a moment.
 */
class Standstill {
public:
    /** Called for each frame with the present box. If the thing is moving, the stage draws another
     * frame a moment later. */
    bool isStill(const Rectangle& box);

private:
    std::optional<Rectangle> last;
    double changedAt = -1e9;
    bool isMoving = false;
};

}  // namespace engine
