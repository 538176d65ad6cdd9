#pragma once
#include "menu/OptionsSlot.h"

class OnOffSwitch;

/** Switches something on and off. Sends `change`, whoever changed it. */
class SoundOptionsSlotS : public OptionsSlot {
public:
    SoundOptionsSlotS();

    void changeState(bool on);
    /** False until the row has been on the stage. */
    bool getState() const;

protected:
    void initialize() override;

private:
    void showState();

    Ref<OnOffSwitch> control;
    /** What was set before there was a control. */
    bool stateBefore = true;
};
