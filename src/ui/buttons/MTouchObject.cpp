#include "ui/buttons/MTouchObject.h"

#include "engine/tree/TapShield.h"

void MTouchObject::fingerLeft(const Touch& touch) {
    HELPER_POINT = touch.position;
    const Ref<engine::Stage> screen(stage());
    if (!contains(screen->nodeAt(touch.position))) return;
    const Ref<MTouchObject> pressed(this);
    const Point place = touch.position;
    send(Event::triggered, true);
    if (!screen) return;
    const bool isStillThere = pressed && pressed->isShown() && pressed->contains(screen->nodeAt(place));
    if (isStillThere && engine::countsEveryTap(*pressed)) return;
    engine::shieldFromSecondTap(*screen, place);
    if (isStillThere) engine::shieldFromTaps(*pressed);
}
