#pragma once
#include "ui/buttons/MTouchObject.h"

/** A column in the main menu of Pişti's shop. It offers one ability and can be tapped everywhere. */
class MagazaAbilityBuyMainMenuSlotS : public MTouchObject {
public:
    MagazaAbilityBuyMainMenuSlotS(const engine::TextureRef& icon, Size size, std::string name, Color tone);

protected:
    void initialize() override;
    void stateChanged() override;

private:
    const engine::TextureRef& icon;
    const std::string name;
    const Color tone;
    /** A blue layer that covers the whole column while it is pressed. */
    Ref<Image> highlight;
};
