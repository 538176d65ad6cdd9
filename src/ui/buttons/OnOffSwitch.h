#pragma once
#include "facades/Vocabulary.h"

/** A choice between on and off. The landscape games show a toggle, Pişti shows a list with both words. Each
 * change sends `change`, also when the program makes it. */
class OnOffSwitch : public Control {
public:
    OnOffSwitch();

    bool isOn() const { return state; }
    void setOn(bool value);

protected:
    void initialize() override;

private:
    void controlChanged();

    bool state = false;
    // `toggle` exists only in the landscape games, and `picker` exists only in Pişti.
    Ref<Toggle> toggle;
    Ref<PickerList> picker;
};
