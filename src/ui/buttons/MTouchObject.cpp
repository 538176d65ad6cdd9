#include "ui/buttons/MTouchObject.h"

namespace {

constexpr double doubleTapMillis = 300;

/** What the latest tap has brought under the finger, as by closing a panel. A double tap doesn't mean it. */
struct {
    Ref<engine::Node> node;
    double time = 0;
} uncovered;

}  // namespace

void MTouchObject::fingerLeft(const Touch& touch) {
    HELPER_POINT = touch.position;
    const Ref<engine::Stage> screen(stage());
    if (!contains(screen->nodeAt(HELPER_POINT))) return;
    const double now = Tools::getTimeInMillis();
    if (uncovered.node && contains(uncovered.node.get()) && now - uncovered.time < doubleTapMillis) return;

    const Ref<MTouchObject> self(this);  // its tap may be the end of it
    const Point place = touch.position;
    send(Event::triggered, true);
    engine::Node* there = screen ? screen->nodeAt(place) : nullptr;
    uncovered = {Ref<engine::Node>(self && self->contains(there) ? nullptr : there), now};
}
