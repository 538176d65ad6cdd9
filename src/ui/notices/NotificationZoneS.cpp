#include "ui/notices/NotificationZoneS.h"

#include "assets/Assets.h"
#include "facades/Start.h"

namespace {
// Design units
constexpr double bandWidth = 640;
/** The height is small, so that the band doesn't cover the name of the player at the top. */
constexpr double topHeight = 50, topPadding = 8;
constexpr double aboveScreen = -90, atTop = 2, nearBottom = 530;
}  // namespace

NotificationZoneS::NotificationZoneS(bool isLoginNotificationZone)
    : isLoginNotificationZone(isLoginNotificationZone) {}

void NotificationZoneS::initialize() {
    stage()->on(Event::resize, this, &NotificationZoneS::fitStage);
    fitStage();

    // The band must not be wider than the stage, which is narrow in Pişti.
    const double width = std::min(bandWidth, stage()->width());
    const double left = -std::round(width / 2);
    if (isLoginNotificationZone) {
        const Point place{left, nearBottom};
        makeBand({.picture = Assets::Notification, .width = width, .paddingTop = 3}, {place, 0}, {place},
                 {1, 6, 1});
        theBand().setAlpha(1);  // the first text appears at once, without fading in
        return;
    }
    makeBand({.picture = Assets::NotificationTop,
              .width = width,
              .height = topHeight,
              .paddingTop = topPadding,
              .paddingBottom = topPadding},
             {{left, aboveScreen}}, {{left, atTop}}, {1, 1, 1});
}

void NotificationZoneS::fitStage() { setX(std::round(stage()->width() / 2)); }
