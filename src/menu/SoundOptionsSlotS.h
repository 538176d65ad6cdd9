#pragma once
#include "menu/OptionsSlot.h"

/** Switches something on and off. Sends `change`, whoever changed it. */
class SoundOptionsSlotS : public OptionsSlot {
public:
    SoundOptionsSlotS();

    void changeState(bool on);
    /** False until the row has been on the stage. */
    bool getState() const { return isInitialized() && isOn; }

protected:
    void initialize() override;

private:
    void show();
    void controlChanged();

    bool isOn = true;
    // One of them, by the edition.
    Ref<Toggle> toggle;
    Ref<PickerList> picker;
};
