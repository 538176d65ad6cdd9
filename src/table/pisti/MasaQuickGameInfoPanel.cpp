#include "table/pisti/MasaQuickGameInfoPanel.h"

#include "protocol/PacketTime.h"
#include "texts/Storage.h"

namespace {
constexpr int longestCountdown = 180;  // in seconds
constexpr double textMargin = 4;
}  // namespace

void MasaQuickGameInfoPanel::initialize() {
    PaperNote::initialize();
    text = addText();
    refreshNow();
}

void MasaQuickGameInfoPanel::resizeNow(double width, double height) {
    PaperNote::resizeNow(width, height);
    if (!text) return;
    text->setWidth(this->width() - 2 * textMargin);
    refreshNow();
}

void MasaQuickGameInfoPanel::startAnimationsNow(int seconds) {
    targetTime = PacketTime::millis() + seconds * 1000.0;
    collisionCheckCall.cancel();
    collisionCheckCall = every(
        this, 1, [this] { refreshNow(); }, longestCountdown);
    refreshNow();
}

void MasaQuickGameInfoPanel::refreshNow() {
    // Rounds to the nearest second, because the text is never refreshed exactly at a full second.
    const long seconds = std::lround(std::max(0.0, targetTime - Tools::getTimeInMillis()) / 1000);
    text->setText(Storage::fill("SecToStart", {std::to_string(seconds)}));
    text->setY(std::round((textTop() + height() - text->height()) / 2));
}
