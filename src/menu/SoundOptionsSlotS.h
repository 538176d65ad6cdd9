#pragma once
#include "menu/OptionsSlot.h"

class OnOffSwitch;

/** An options row with a switch. It sends `change` when the player or the program changes the switch. */
class SoundOptionsSlotS : public OptionsSlot {
public:
    SoundOptionsSlotS();

    void changeState(bool on);
    /** Whether the switch is on. Returns false while the row hasn't been added to the stage yet. */
    bool getState() const;

protected:
    void initialize() override;

private:
    void showState();

    Ref<OnOffSwitch> control;
    /** The state that the switch gets when the row is added to the stage. */
    bool stateBefore = true;
};
