#include "table/yuzbir/RoundScoreArea.h"

#include "assets/Assets.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double textSize = 17, textTop = 11;
constexpr Color red = 0xFF0000;
}  // namespace

RoundScoreArea::RoundScoreArea(bool isPenaltyArea) {
    resizeTo({side, side});
    setTouchable(false);
    addPicture(*this, isPenaltyArea ? Assets::roundVerRed : Assets::roundVerGreen, {0, 0, side, side});
    label = add(MStaticPlumo::getUbuntuLabel(
        {.size = textSize, .color = isPenaltyArea ? red : engine::white, .align = TextAlign::center}));
    label->setWidth(side);
    label->setY(textTop);
}

void RoundScoreArea::updateText(const std::string& text) { MStaticPlumo::setTextToLabel(label, text); }
