#include "ui/buttons/MTouchObject.h"

#include "ui/DesignUnits.h"

namespace {

/** For so long the second half of a double tap may follow, and so near. */
constexpr double secondsOfADoubleTap = 0.25;
constexpr Size reachOfADoubleTap{60, 60};

/**
 * The first tap has closed a panel. The second would press what lay below or play a card there, or answer the
 * next question unread.
 */
void takeSecondTap(engine::Stage& stage, Point place) {
    const auto shield = stage.popUps().add(make<Control>());
    placed(shield, around(place, reachOfADoubleTap));
    after(shield.get(), secondsOfADoubleTap, [shield] { shield->dispose(); });
}

}  // namespace

void MTouchObject::fingerLeft(const Touch& touch) {
    HELPER_POINT = touch.position;
    const Ref<engine::Stage> screen(stage());
    if (!contains(screen->nodeAt(touch.position))) return;
    const Ref<MTouchObject> pressed(this);
    const Point place = touch.position;
    send(Event::triggered, true);
    if (screen && !(pressed && pressed->isShown())) takeSecondTap(*screen, place);
}
