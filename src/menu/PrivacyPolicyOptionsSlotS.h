#pragma once
#include "menu/OptionsSlot.h"

class MButtonText;

/** An options row with a link to the privacy policy. */
class PrivacyPolicyOptionsSlotS : public OptionsSlot {
public:
    PrivacyPolicyOptionsSlotS();
    void updateText() override;

protected:
    void initialize() override;
    void draw() override;

private:
    Ref<MButtonText> button;
};
