#include "engine/drawing/Standstill.h"

#include "engine/Runtime.h"

namespace engine {

namespace {
/**
 * Something on the screen is at rest if its box hasn't changed for this long. The steps of a movement follow
 * each other faster.
 */
constexpr double restingMillis = 250;
}  // namespace

bool Standstill::isStill(const Rectangle& box) {
    const double now = runMillis();
    const bool hasRested = now - changedAt >= restingMillis;
    if (box != last) {
        isMoving = !hasRested;
        if (last) changedAt = now;  // the first place isn't a change, so the thing may still be moved once
        last = box;
    } else if (hasRested) {
        isMoving = false;
    }
    // Asks for another frame, which is drawn after the movement has ended.
    if (isMoving) runtime().stage().drawAgainAt(now + restingMillis);
    return !isMoving;
}

}  // namespace engine
