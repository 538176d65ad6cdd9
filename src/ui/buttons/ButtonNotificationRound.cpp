#include "ui/buttons/ButtonNotificationRound.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr Size discSize{36, 39};
constexpr double discAlpha = 220.0 / 255;
constexpr double numberSize = 16, numberTop = 7;
}  // namespace

void ButtonNotificationRound::initialize() {
    setTouchable(false);
    redCounterImage = add(make<Image>(getTex(Assets::redcounter)));
    redCounterImage->resizeTo(discSize);
    redCounterImage->setAlpha(discAlpha);
    notificationLabel = add(MStaticPlumo::getShadowedLabel({.size = numberSize, .align = TextAlign::center}));
    notificationLabel->setWidth(redCounterImage->width());
    notificationLabel->setY(numberTop);
    setNotificationCount(0);
}

void ButtonNotificationRound::setNotificationCount(int count) {
    redCounterImage->setVisible(count > 0);
    notificationLabel->setVisible(count > 0);
    MStaticPlumo::setTextToLabel(notificationLabel, std::to_string(count));
}
