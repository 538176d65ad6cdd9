#include "table/yuzbir/TurnBar.h"

#include "assets/Assets.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "ui/DesignUnits.h"

namespace {
constexpr Rectangle fill{2.5, 2, 405, 29}, frame{0, 0, 410, 33};
constexpr double tickSeconds = 0.05;
}  // namespace

void TurnBar::initialize() {
    resizeTo(frame.size());
    setTouchable(false);
    addPicture(*this, Assets::progressBkg3, fill);
    const auto holder = add(make<Container>());
    addPicture(*holder, Assets::progressInside2, fill);
    barMask = make<engine::Canvas>();
    holder->setMask(barMask);
    addPicture(*this, Assets::progressTop3, frame);
    every(this, tickSeconds, [this] { progressBarLoop(); });
}

void TurnBar::progressBarLoop() {
    const auto table = OurPlayer::activeTable;
    if (!isVisible() || !table || !table->gameStarted || table->playSeat != table->mySeat) return;
    const double elapsed = Tools::getTimeInMillis() - table->playSeatStartMillis;
    const double left = table->turnMillis > 0 ? std::clamp(1 - elapsed / table->turnMillis, 0.0, 1.0) : 0;
    barMask->clear();
    barMask->beginFill(0);
    barMask->rectangle({fill.x, fill.y, fill.width * left, fill.height});
}
