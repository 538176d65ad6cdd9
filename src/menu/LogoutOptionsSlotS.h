#pragma once
#include "menu/OptionsSlot.h"

class MButtonBlue;

/** The way out of the account; it asks first. */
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
