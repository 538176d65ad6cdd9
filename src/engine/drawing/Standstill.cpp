#include "engine/drawing/Standstill.h"

#include "engine/Runtime.h"

namespace engine {

namespace {
/** Longer than any step of a movement takes. */
constexpr double restingMillis = 250;
}  // namespace

bool Standstill::isStill(const Rectangle& box) {
    const double now = runMillis();
    const bool hasRested = now - changedAt >= restingMillis;
    if (box != last) {
        isMoving = !hasRested;
        if (last) changedAt = now;  // a new thing may be put into its place
        last = box;
    } else if (hasRested) {
        isMoving = false;
    }
    // While other things move there are frames enough; this asks for one when they end.
    if (isMoving) runtime().stage().drawAgainAt(now + restingMillis);
    return !isMoving;
}

}  // namespace engine
