#include "menu/OptionsSlot.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "menu/UstPanelS.h"
#include "ui/MStaticPlumo.h"

namespace {

// Design units
constexpr Rectangle landscapeLabelBox{48, 22, 400, 40}, pistiLabelBox{10, 20, 170, 20};
constexpr double landscapeTextSize = 22, smallestTextSize = 18, pistiTextSize = 14;
constexpr double lineHeight = 5, lineMargin = 50;
constexpr double pistiLineAlpha = 0.2;

const Rectangle& labelBox() { return Start::isHorizontalNewUI ? landscapeLabelBox : pistiLabelBox; }

}  // namespace

OptionsSlot::OptionsSlot(double height) { resizeTo({UstPanelS::panelWidth, height}); }

void OptionsSlot::addLabel() {
    label = Start::isHorizontalNewUI
                ? MStaticPlumo::getShadowedLabel({.size = landscapeTextSize})
                : MStaticPlumo::getArialLabel(
                      {.size = pistiTextSize, .color = engine::black, .align = TextAlign::right});
    add(label)->setWidth(labelBox().width);
    isimGuncelle(text);
}

void OptionsSlot::isimGuncelle(const std::string& name) {
    text = name;
    if (!label) return;
    MStaticPlumo::setTextToLabel(label, text);
    if (Start::isHorizontalNewUI) MStaticPlumo::shrinkTextToFit(label, landscapeTextSize, smallestTextSize);
    const double free = labelBox().height - label->height();
    label->moveTo({labelBox().x, labelBox().y + std::round(free / 2)});
}

void OptionsSlot::addLine() {
    if (Start::isHorizontalNewUI) {
        line = add(make<Image>(getTex(Assets::splitLine)));
        line->setHeight(lineHeight);
        line->setX(lineMargin);
    } else {
        line = add(MStaticPlumo::getFlatImage(Assets::bg_black));
        line->setHeight(1);
        line->setAlpha(pistiLineAlpha);
    }
}

void OptionsSlot::draw() {
    if (!line) return;
    line->setWidth(ownWidth() - 2 * line->x());
    line->setY(ownHeight() - line->height());
}
