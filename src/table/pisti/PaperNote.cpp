#include "table/pisti/PaperNote.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"

namespace {
// Design units
constexpr Size smallest{180, 150}, largest{300, 220};
constexpr double textSize = 14, leading = 5, textMargin = 4;
constexpr Size suitsSize{90, 18};
constexpr double suitsTop = 11, belowSuits = 4, heightWithSuits = 200;
}  // namespace

void PaperNote::initialize() {
    const auto paper = add(MStaticPlumo::getGreyWhiteScale9Image());
    paper->setColor(pistiColors::paper);
    ground = paper;
    suits = addPicture(*this, Assets::suitRow, {0, suitsTop, suitsSize.width, suitsSize.height});
    suits->setTouchable(false);
    placeGround();
}

void PaperNote::resizeNow(double roomWidth, double roomHeight) {
    resizeTo({std::clamp(std::round(roomWidth), smallest.width, largest.width),
              std::clamp(std::round(roomHeight), smallest.height, largest.height)});
    if (ground) placeGround();
}

void PaperNote::placeGround() {
    ground->resizeTo({width(), height()});
    MStaticPlumo::createButtonShadow(ground);
    suits->setX(std::round((width() - suits->width()) / 2));
    suits->setVisible(height() >= heightWithSuits);
}

Ref<Label> PaperNote::addText(Color color) {
    const auto text = add(MStaticPlumo::getTimesLabel(
        {.size = textSize, .color = color, .align = TextAlign::center, .leading = leading}));
    text->setX(textMargin);
    text->setWidth(width() - 2 * textMargin);
    return text;
}

double PaperNote::textTop() const {
    return suits->isVisible() ? suitsTop + suitsSize.height + belowSuits : 0;
}
