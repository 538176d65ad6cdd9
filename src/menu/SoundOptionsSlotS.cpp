#include "menu/SoundOptionsSlotS.h"

#include "facades/Start.h"
#include "ui/buttons/OnOffSwitch.h"

namespace {
// Design units
constexpr double landscapeHeight = 90, pistiHeight = 60;
constexpr Color paleBlue = 0xC9D8F5;
constexpr Point togglePlace{600, 20}, pickerPlace{200, 10};
}  // namespace

SoundOptionsSlotS::SoundOptionsSlotS()
    : OptionsSlot(Start::isHorizontalNewUI ? landscapeHeight : pistiHeight) {}

void SoundOptionsSlotS::initialize() {
    addLabel();
    addLine();
    const auto made = make<OnOffSwitch>();
    made->setOn(stateBefore);
    made->moveTo(Start::isHorizontalNewUI ? togglePlace : pickerPlace);
    control = add(made);
    control->on(Event::change, this, [this] {
        showState();
        send(Event::change);
    });
    showState();
}

/** In the landscape games the label is white while the switch is on, and pale blue while it is off. */
void SoundOptionsSlotS::showState() {
    if (Start::isHorizontalNewUI) setLabelColor(control->isOn() ? engine::white : paleBlue);
}

void SoundOptionsSlotS::changeState(bool on) {
    if (control)
        control->setOn(on);
    else
        stateBefore = on;
}

bool SoundOptionsSlotS::getState() const { return control && control->isOn(); }
