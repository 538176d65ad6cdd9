#include "ui/notices/NotificationZoneS.h"

#include "assets/Assets.h"
#include "facades/Start.h"

namespace {
// Design units
constexpr double screenWidth = 1280, bandWidth = screenWidth / 2;
constexpr double aboveScreen = -90, atTop = 2, nearBottom = 530;
}  // namespace

NotificationZoneS::NotificationZoneS(bool isLoginNotificationZone)
    : isLoginNotificationZone(isLoginNotificationZone) {
    moveTo({Start::paddingWidth, 0});
}

void NotificationZoneS::initialize() {
    // The upright screens are narrower than the band is on the others.
    const double screen = Start::isHorizontalNewUI ? Start::sV(screenWidth) : stage()->width();
    const double width = std::min(Start::sV(bandWidth), screen);
    const double left = std::round((screen - width) / 2);
    if (isLoginNotificationZone) {
        const Point place{left, Start::sV(nearBottom)};
        makeBand({.picture = Assets::Notification, .width = width, .paddingTop = 3}, {place, 0}, {place},
                 {1, 6, 1});
        theBand().setAlpha(1);  // the first text is there at once
        return;
    }
    makeBand({.picture = Assets::NotificationTop,
              .pictureAlpha = 0.9,
              .width = width,
              .height = 71,
              .paddingTop = 15,
              .paddingBottom = 15},
             {{left, Start::sV(aboveScreen)}}, {{left, Start::sV(atTop)}}, {1, 1, 1});
}
