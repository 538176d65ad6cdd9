#include "ui/buttons/MTouchObject.h"

void MTouchObject::fingerLeft(const Touch& touch) {
    HELPER_POINT = touch.position;
    if (contains(stage()->nodeAt(touch.position))) send(Event::triggered, true);
}
