#include "ui/lists/MItemRendererBase.h"

#include "engine/tree/TapShield.h"
#include "facades/Start.h"

namespace {
constexpr double stillFinger = 5;
}

void MItemRendererBase::initialize() {
    ListRow::initialize();
    on(Event::touched, this, &MItemRendererBase::touched);
    on(Event::removedFromStage, this, &MItemRendererBase::drop);
}

void MItemRendererBase::setCurrentState(State value) {
    if (value == state) return;
    state = value;
    invalidate();
    send(StateChange);
}

void MItemRendererBase::drop() {
    press.forget();
    holdCheck.cancel();
    setCurrentState(State::up);
}

bool MItemRendererBase::isUnderFinger() const { return contains(stage()->nodeAt(press.place())); }

void MItemRendererBase::touched(Event& event) {
    if (!isEnabled()) return drop();
    switch (press.hear(event, *this)) {
        case Press::News::none:
            return;
        case Press::News::began:
            if (!Start::isMobile()) return setCurrentState(State::down);
            began = press.place();
            beganMillis = engine::runMillis();
            holdCheck.cancel();
            holdCheck = everyFrame(this, [this] { checkHold(); });
            return;
        case Press::News::moved:
            return setCurrentState(isUnderFinger() ? State::down : State::downOut);
        case Press::News::ended:
            return drop();
        case Press::News::tapped:
            drop();
            engine::shieldFromSecondTap(*stage(), press.place());
            send(Event::longPress, true);
            send(Event::change, true);
            send(Event::triggered, true);
            setSelected(true);
    }
}

void MItemRendererBase::checkHold() {
    const Point way = press.place() - began;
    if ((engine::runMillis() - beganMillis) / 1000 < accumulatedTimeTouch) return;
    if (std::hypot(way.x, way.y) >= stillFinger) return;
    holdCheck.cancel();
    setCurrentState(State::down);
}
