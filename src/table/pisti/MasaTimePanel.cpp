#include "table/pisti/MasaTimePanel.h"

#include "assets/Assets.h"
#include "model/OurPlayer.h"
#include "protocol/PacketTime.h"
#include "texts/Storage.h"

namespace {
constexpr double refreshesEvery = 0.1;
}

void MasaTimePanel::initialize() {
    every(this, refreshesEvery, [this] { labelRefresh(); });
}

void MasaTimePanel::resizeNow(PanelSize size) {
    if (currentPanelSize == size) return;
    currentPanelSize = size;
    const bool isSmall = size == PanelSize::smallPanel;
    setLook({getTex(Assets::ubea_purple), isSmall ? Size{60, 40} : Size{120, 55}, isSmall ? 12.0 : 16.0,
             isSmall ? 15.0 : 18.0});
    labelRefresh();
}

void MasaTimePanel::setTargetTime(double millis) {
    targetTime = PacketTime::millis() + millis;
    labelRefresh();
}

void MasaTimePanel::labelRefresh() {
    if (!OurPlayer::IsGameStarted()) return;
    const int remaining = int(std::max(0.0, targetTime - Tools::getTimeInMillis()) / 1000);
    write(Storage::getValue("TIME"), "00 : " + Tools::getTwoDigitText(remaining));
}
