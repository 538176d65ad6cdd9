#include "engine/tree/Press.h"

#include "engine/tree/Stage.h"

namespace engine {

Press::News Press::hear(const Event& event, const Control& control) {
    if (!control.isEnabled()) {
        forget();
        return News::none;
    }
    const bool isNew = !isHeld();
    const Touch* touch =
        isNew ? event.touch(&control, TouchPhase::began) : event.touch(&control, std::nullopt, finger);
    if (!touch) return News::none;
    lastPlace = touch->position;
    if (isNew) {
        finger = touch->id;
        return News::began;
    }
    if (touch->phase != TouchPhase::ended) return News::moved;
    forget();
    const bool isOver = control.stage() && control.contains(control.stage()->nodeAt(lastPlace));
    return isOver && !touch->isCancelled ? News::tapped : News::ended;
}

}  // namespace engine
