#include "table/rummy/MeldOverlay.h"

#include "assets/Assets.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double textSize = 15, textTop = 1;
/** The time in seconds until a new badge appears. Its meld flies to its place first. */
constexpr double appearsAfter = 0.52;
}  // namespace

MeldOverlay::MeldOverlay() {
    resizeTo(size);
    setTouchable(false);
    setVisible(false);
}

void MeldOverlay::initialize() {
    addPicture(*this, Assets::card_point_area, {0, 0, size.width, size.height});
    label = add(MStaticPlumo::getUbuntuLabel({.size = textSize, .align = TextAlign::center}));
    label->setWidth(size.width);
    label->setY(textTop);
    setPoint(pointCache);
}

void MeldOverlay::setPoint(int points) {
    pointCache = points;
    if (label) label->setText(std::to_string(points));
}

void MeldOverlay::rest(Point home, double seconds) {
    if (place == home) return;
    const bool isNew = !std::exchange(place, home);
    removeTweens(this);
    if (isNew || seconds <= 0)
        moveTo(home);
    else
        tween(this, seconds).moveTo(home).ease(Ease::out);
    if (isNew) after(this, appearsAfter, [this] { setVisible(true); });
}
