#pragma once
#include "ui/buttons/MTouchObject.h"

/** An ability in Pişti's shop: a whole column to tap. */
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
    /** Over everything while it is pressed. */
    Ref<Image> highlight;
};
