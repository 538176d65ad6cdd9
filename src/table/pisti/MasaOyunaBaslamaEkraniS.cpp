#include "table/pisti/MasaOyunaBaslamaEkraniS.h"

#include <fmt/format.h>

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/OneRequest.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double textMargin = 4, statusGap = 15, buttonGap = 5;
constexpr Size readySize{100, 30}, quickGameSize{150, 30};
constexpr Color statusColor = 0x0000FF;

std::string line(const char* key, const std::string& value) { return Storage::getValue(key) + ": " + value; }

/** Describes the wins and points that a player needs to sit down at this table. Empty if there is no
 * limit. */
std::string limitOf(const Table& table) {
    std::string limit;
    const auto add = [&](int amount, const char* key) {
        if (amount > 0)
            limit += fmt::format("{}{} {}", limit.empty() ? "" : " ", amount, Storage::getValue(key));
    };
    add(table.requiresWin, "Win");
    add(table.requiresPoint, "Point");
    return limit;
}

std::string describe(const Table& table) {
    const std::string limit = limitOf(table);
    return (limit.empty() ? line("TableName", table.getTableNameText()) + "\n" : "") +
           line("TableOw", table.getHostNameText()) + "\n" + line("GameSp", table.getGameSpeedText()) + "\n" +
           line("EndPo", std::to_string(table.endPoint)) + "\n" + table.getOyuncuSayisiText() + ", " +
           Storage::getValue("ChatSimple") + " " + table.getChatOnOffText() +
           (limit.empty() ? "" : "\n" + line("Limit", limit));
}

}  // namespace

void MasaOyunaBaslamaEkraniS::initialize() {
    PaperNote::initialize();
    infoLabel2 = addText();
    statusLabel = addText(statusColor);
    becomeReadyButton = add(make<MButtonBlue>(readySize.width, readySize.height));
    becomeReadyButton->on(Event::triggered, this, &MasaOyunaBaslamaEkraniS::becomeReadyButton_click);
    findNewQuickGameButton = add(make<MButtonGreen>(quickGameSize.width, quickGameSize.height));
    findNewQuickGameButton->on(Event::triggered, this,
                               &MasaOyunaBaslamaEkraniS::findNewQuickGameButtonClicked);
    becomeReadyButton->setVisible(false);
    findNewQuickGameButton->setVisible(false);
    refreshNow();
}

void MasaOyunaBaslamaEkraniS::resizeNow(double roomWidth, double roomHeight) {
    PaperNote::resizeNow(roomWidth, roomHeight);
    if (infoLabel2) place();
}

void MasaOyunaBaslamaEkraniS::refreshNow() {
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    infoLabel2->setText(describe(*table));
    becomeReadyButton->setText(Storage::getValue("Ready"));
    findNewQuickGameButton->setText(Storage::getValue("QuickGame"));

    const bool isFull = table->getCurrentPlayerAmount() == table->playerAmount;
    const bool isQuickGameOver = !isFull && table->isQuickGame;
    const bool isReadyAwaited = isFull && !table->amIReadyToStartGame();
    const char* status = isQuickGameOver                                   ? "TableGameEnd"
                         : isFull && table->isAllPlayersReadyToStartGame() ? "GameStart"
                                                                           : "WaitingPl";
    statusLabel->setText(Storage::getValue(status));
    statusLabel->setVisible(!isReadyAwaited);
    becomeReadyButton->setVisible(isReadyAwaited);
    findNewQuickGameButton->setVisible(isQuickGameOver);
    place();
}

void MasaOyunaBaslamaEkraniS::place() {
    for (const auto& text : {infoLabel2, statusLabel}) text->setWidth(width() - 2 * textMargin);
    const double slotHeight = findNewQuickGameButton->isVisible()
                                  ? statusLabel->height() + buttonGap + findNewQuickGameButton->height()
                                  : readySize.height;
    // `room` is the height that the texts and buttons leave free. The gap below the rules gets at most half
    // of this height, so the gap becomes smaller if there is little room.
    const double room = height() - textTop() - infoLabel2->height() - slotHeight;
    const double gap = std::clamp(room / 2, 0.0, statusGap);
    infoLabel2->setY(std::round(textTop() > 0 ? textTop() : (room - gap) / 2));
    const double slot = infoLabel2->y() + infoLabel2->height() + std::round(gap);
    const auto inMiddle = [this](const Ref<MButton>& button, double y) {
        button->moveTo({std::round((width() - button->width()) / 2), y});
    };
    statusLabel->setY(slot);
    inMiddle(becomeReadyButton, slot);
    inMiddle(findNewQuickGameButton, slot + statusLabel->height() + buttonGap);
}

void MasaOyunaBaslamaEkraniS::becomeReadyButton_click() {
    static OneRequest ready;
    const auto table = OurPlayer::activeTable;
    if (!table || table->getCurrentPlayerAmount() != table->playerAmount || table->amIReadyToStartGame() ||
        !ready.mayGo())
        return;
    Packet request(C::packetCodeIAmReadyToPlayGame);
    request.putInt(table->saloonID);
    request.putInt(table->tableID);
    Start::logicClass->sendPacketToHost(request);
}

void MasaOyunaBaslamaEkraniS::findNewQuickGameButtonClicked() {
    const bool wasPrivate = OurPlayer::isPrivateQuickGameSaloon;
    screens().askToLeaveTable();
    if (wasPrivate) screens().makeQuickGamePanelVisible();
}
