#pragma once
#include "facades/Vocabulary.h"

/** On or off, as players know it from their edition: a toggle, or in Pişti a list of the two words. Sends
 * `change`, whoever changed it. */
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
    // One of them
    Ref<Toggle> toggle;
    Ref<PickerList> picker;
};
