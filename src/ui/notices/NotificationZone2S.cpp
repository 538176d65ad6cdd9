#include "ui/notices/NotificationZone2S.h"

#include "assets/Assets.h"
#include "ui/DesignArea.h"

namespace {
constexpr double bandWidth = 535, bandHeight = 60;  // design units
}

void NotificationZone2S::initialize() {
    setX((designWidth - bandWidth) / 2);
    makeBand({.picture = Assets::NotificationTop2,
              .width = bandWidth,
              .height = bandHeight,
              .paddingTop = 10,
              .paddingBottom = 10},
             {{}, 0}, {{}, 1}, {0.5, 2, 0.5});
    setEnabled(false);
    setTouchable(false);
}

void NotificationZone2S::setTextAndAnimate(const std::string& text) {
    isActive = true;
    NoticeBand::setTextAndAnimate(text);
}
