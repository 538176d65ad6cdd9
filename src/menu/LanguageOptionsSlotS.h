#pragma once
#include "menu/OptionsSlot.h"

class MButtonSwitch;

/** An options row in which players choose English or Turkish. It sends `change` when the player
 * chooses the other language. */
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
