#include "menu/SoundOptionsSlotS.h"

#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr double landscapeHeight = 90, pistiHeight = 60;
constexpr Point togglePlace{600, 20}, pickerPlace{200, 10};
constexpr Size pickerSize{80, 30};
}  // namespace

SoundOptionsSlotS::SoundOptionsSlotS()
    : OptionsSlot(Start::isHorizontalNewUI ? landscapeHeight : pistiHeight) {}

void SoundOptionsSlotS::initialize() {
    addLabel();
    addLine();
    const auto addControl = [this](const auto& control, Point place) {
        control->moveTo({Start::sV(place.x), Start::sV(place.y)});
        return add(control);
    };
    if (Start::isHorizontalNewUI) {
        toggle = addControl(MStaticPlumo::getToggleSwitch(), togglePlace);
    } else {
        picker = addControl(MStaticPlumo::getPickerList(pickerSize.width, pickerSize.height), pickerPlace);
        for (const char* text : {"Off", "On"}) picker->append(Storage::getValue(text));
    }
    show();
    // Only now: what was set before is no news to anybody.
    if (toggle) toggle->on(Event::change, this, &SoundOptionsSlotS::controlChanged);
    if (picker) picker->on(Event::change, this, &SoundOptionsSlotS::controlChanged);
}

void SoundOptionsSlotS::changeState(bool on) {
    if (!isInitialized())
        isOn = on;
    else if (toggle)
        toggle->setSelected(on);
    else
        picker->setSelectedIndex(on ? 1 : 0);
}

void SoundOptionsSlotS::show() {
    if (toggle) toggle->setSelected(isOn);
    if (picker) picker->setSelectedIndex(isOn ? 1 : 0);
}

void SoundOptionsSlotS::controlChanged() {
    isOn = toggle ? toggle->isSelected() : picker->selectedIndex() == 1;
    send(Event::change);
}
