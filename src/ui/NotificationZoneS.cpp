#include "ui/NotificationZoneS.h"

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
    const double left = (Start::sV(screenWidth) - Start::sV(bandWidth)) / 2;
    if (isLoginNotificationZone) {
        const Point place{left, Start::sV(nearBottom)};
        makeBand({.picture = Assets::Notification, .width = bandWidth, .paddingTop = 3}, {place, 0}, {place},
                 {1, 6, 1});
        theBand().setAlpha(1);  // the first text is there at once
        return;
    }
    makeBand({.picture = Assets::NotificationTop,
              .pictureAlpha = 0.9,
              .width = bandWidth,
              .height = 71,
              .paddingTop = 15,
              .paddingBottom = 15},
             {{left, Start::sV(aboveScreen)}}, {{left, Start::sV(atTop)}}, {1, 1, 1});
}
