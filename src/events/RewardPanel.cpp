#include "events/RewardPanel.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "ui/DesignArea.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr Size ribbonSize{492, 82};
constexpr double ribbonLeft = 394, ribbonMiddle = 37, titleMargin = 60;

}  // namespace

void RewardPanel::begin(double dimming) {
    setNewSize({designWidth, designHeight});
    MStaticPlumo::dimScreenBehind(*this, dimming);
    Panel::initialize();
}

Ref<Image> RewardPanel::addTurning(const engine::TextureRef& slot, Point middle, Size size) {
    const auto picture = addPicture(*this, slot, around(middle, size));
    picture->alignPivot();
    picture->moveTo(inWholeUnits(middle));
    return picture;
}

void RewardPanel::addRibbon(double top, const std::string& title) {
    addPicture(*this, Assets::ribbonGold, {ribbonLeft, top, ribbonSize.width, ribbonSize.height});
    FittedText(*this, {ribbonLeft + titleMargin, top + ribbonMiddle, ribbonSize.width - 2 * titleMargin},
               {.sizes = {25, 20}})
        .show(title);
}

Ref<MButton> RewardPanel::addBlueButton(const Rectangle& place, const std::string& text, int fontSize) {
    const auto button = make<MButtonBlue>(place.width, place.height);
    button->setLabelFontSize(fontSize);
    button->setText(text);
    add(button);
    button->moveTo(place.corner());
    return button;
}

Ref<MButton> RewardPanel::addWayOut(const Rectangle& place, const engine::TextureRef& up,
                                    const engine::TextureRef& down, std::function<void(MainClassS&)> leave) {
    const auto button = add(make<MButtonClose>(place.width, place.height));
    button->setPictures(up, down);
    button->setName("close");
    button->moveTo(place.corner());
    button->on(Event::triggered, this, [leave = std::move(leave)] { leave(screens()); });
    return button;
}
