#pragma once
#include "menu/OptionsSlot.h"

class MButtonSwitch;

/** English or Turkish. Sends `change` when the player chooses the other one. */
class LanguageOptionsSlotS : public OptionsSlot {
public:
    LanguageOptionsSlotS();

    void updateText() override;

protected:
    void initialize() override;

private:
    void changeState(bool turkish);
    Ref<MButtonSwitch> addChoice(double x, bool turkish);
    void addFlag(const engine::TextureRef& picture, double x);

    Ref<MButtonSwitch> english, turkish;
};
