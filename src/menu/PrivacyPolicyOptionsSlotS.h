#pragma once
#include "menu/OptionsSlot.h"

class MButtonText;

/** Opens what the service says about private data. */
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
