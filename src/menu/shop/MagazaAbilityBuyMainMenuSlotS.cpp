#include "menu/shop/MagazaAbilityBuyMainMenuSlotS.h"

#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"

namespace {
// Design units
constexpr double iconSide = 64, belowIcon = 30, nameGap = 5, nameMargin = 5, textSize = 16, smallestSize = 12;
constexpr double litAlpha = 0.5;
}  // namespace

MagazaAbilityBuyMainMenuSlotS::MagazaAbilityBuyMainMenuSlotS(const engine::TextureRef& icon, Size size,
                                                             std::string name, Color tone)
    : icon(icon), name(std::move(name)), tone(tone) {
    resizeTo(size);
}

void MagazaAbilityBuyMainMenuSlotS::initialize() {
    MTouchObject::initialize();
    const Rectangle whole{0, 0, width(), height()};
    placed(add(MStaticPlumo::getFlatImage(Assets::bg_white)), whole)->setColor(tone);
    double top = std::round((height() - iconSide - belowIcon) / 2);
    addPicture(*this, icon, {(width() - iconSide) / 2, top, iconSide, iconSide});
    top += iconSide + nameGap;
    const auto addText = [&](const std::string& text, Color color) {
        const auto label = add(MStaticPlumo::getUbuntuLabel(
            {.size = textSize, .color = color, .align = TextAlign::center, .wordWrap = true}));
        label->setWidth(width() - 2 * nameMargin);
        label->moveTo({nameMargin, top});
        MStaticPlumo::setTextToLabel(label, text);
        for (double size = textSize; label->lines().size() > 2 && size > smallestSize;)
            label->setTextSize(--size);
        top += label->height();
    };
    addText(name, pistiColors::ink);
    addText(Storage::getValue("View"), pistiColors::red);
    highlight = placed(add(MStaticPlumo::getFlatImage(Assets::bg_blue)), whole);
    highlight->setAlpha(litAlpha);
    highlight->setVisible(false);
}

void MagazaAbilityBuyMainMenuSlotS::stateChanged() { highlight->setVisible(currentState() == STATE_DOWN); }
