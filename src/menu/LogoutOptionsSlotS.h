#pragma once
#include "menu/OptionsSlot.h"

class MButtonBlue;

/** An options row with the button for signing out. After a tap the client asks the player to confirm. */
class LogoutOptionsSlotS : public OptionsSlot {
public:
    LogoutOptionsSlotS();
    void updateText() override;

protected:
    void initialize() override;
    void draw() override;

private:
    Ref<MButtonBlue> button;
};
