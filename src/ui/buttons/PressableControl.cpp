#include "ui/buttons/PressableControl.h"

void PressableControl::initialize() { on(Event::touched, this, &PressableControl::touched); }

void PressableControl::leaveStage() {
    Control::leaveStage();
    letGo();
}

void PressableControl::setEnabled(bool value) {
    Control::setEnabled(value);
    if (!value) letGo();
}

void PressableControl::setCurrentState(State value) {
    if (value == state) return;
    state = value;
    invalidate();
    stateChanged();
    send(EventStateChange);
}

void PressableControl::letGo() {
    forgetFinger();
    setCurrentState(STATE_UP);
}

void PressableControl::touched(Event& event) {
    if (!hearsTouches()) return;
    if (finger == noFinger) {
        const Touch* touch = event.touch(this, TouchPhase::began);
        if (!touch) return;
        finger = touch->id;
        fingerCame(*touch);
        setCurrentState(STATE_DOWN);
        return;
    }
    const Touch* touch = event.touch(this, {}, finger);
    if (!touch) return;
    fingerMoved(*touch);
    if (touch->phase != TouchPhase::ended) return;
    fingerLeft(*touch);
    letGo();
}
