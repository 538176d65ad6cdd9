#include "engine/drawing/Standstill.h"

#include "engine/Runtime.h"

namespace engine {

namespace {
/** Something on the screen is at rest if its box hasn't changed for this long. The steps of a movement follow
 * each other faster. */
constexpr double restingMillis = 250;
}  // namespace

bool Standstill::isStill(const Rectangle& box) {
    const double now = runMillis();
    const bool hasRested = now - changedAt >= restingMillis;
    if (box != last) {
        isMoving = !hasRested;
        // The time of the first box isn't recorded, because nothing has changed yet. If the box changes once
        // soon afterwards, this change isn't mistaken for a movement.
        if (last) changedAt = now;
        last = box;
    } else if (hasRested) {
        isMoving = false;
    }
    // Asks for another frame, which is drawn after the movement has ended.
    if (isMoving) runtime().stage().drawAgainAt(now + restingMillis);
    return !isMoving;
}

}  // namespace engine
