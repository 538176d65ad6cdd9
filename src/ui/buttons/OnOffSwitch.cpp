#include "ui/buttons/OnOffSwitch.h"

#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr Size toggleSize{100, 50}, pickerSize{80, 30};
}  // namespace

OnOffSwitch::OnOffSwitch() { resizeTo(Start::isHorizontalNewUI ? toggleSize : pickerSize); }

void OnOffSwitch::initialize() {
    if (Start::isHorizontalNewUI) {
        toggle = add(MStaticPlumo::getToggleSwitch());
    } else {
        picker = add(MStaticPlumo::getPickerList(pickerSize.width, pickerSize.height));
        for (const char* text : {"Off", "On"}) picker->append(Storage::getValue(text));
    }
    setOn(state);
    // The listeners are added only now, so that the first value doesn't send `change`.
    if (toggle) toggle->on(Event::change, this, &OnOffSwitch::controlChanged);
    if (picker) picker->on(Event::change, this, &OnOffSwitch::controlChanged);
}

void OnOffSwitch::setOn(bool value) {
    if (!toggle && !picker) state = value;
    if (toggle) toggle->setSelected(value);
    if (picker) picker->setSelectedIndex(value ? 1 : 0);
}

void OnOffSwitch::controlChanged() {
    state = toggle ? toggle->isSelected() : picker->selectedIndex() == 1;
    send(Event::change);
}
