#include "table/TableWithoutGame.h"

#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/CornerButtons.h"
#include "table/GameStartAnimationPanel.h"
#include "table/ValueBox.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButton.h"

namespace {

// Design units
constexpr Size designArea{1280, 720}, cloth{1920, 1080};
constexpr Point badgePlaces[] = {{100, 292}, {497, 20}, {497, 565}, {893, 292}};
constexpr double middleTop = 298;
constexpr ValueBox::Places stakePlaces{{0, 0, 68.9, 70.6}, {40, 5}, {75, 15}};
constexpr Point stakePlace{14, 35};

}  // namespace

void TableWithoutGame::initialize() {
    addPicture(*this, Assets::bg3, around({designArea.width / 2, designArea.height / 2}, cloth));
    stake = add(make<ValueBox>(Assets::gold, stakePlaces));
    menuButton = CornerButtons::addMenuButton(*this);
    chatButton = CornerButtons::addChatButton(*this);
    for (int place = 0; place < places; ++place) {
        addBadge(place);
        badges[std::size_t(place)]->moveTo(badgePlaces[place]);
    }
    addMiddleStatus();
    gameStartAnimationPanel->setY(middleTop);
    addBubbles();
    placeBubbles();
    placeAll();
    stage()->on(Event::resize, this, &TableWithoutGame::placeAll);
}

void TableWithoutGame::placeAll() {
    moveTo({Start::paddingWidth, Start::paddingHeight});
    stake->moveTo({stakePlace.x - Start::paddingWidth, stakePlace.y - Start::paddingHeight});
    menuButton->moveTo(CornerButtons::menuPlace());
    chatButton->moveTo(CornerButtons::chatPlace());
}

void TableWithoutGame::refreshTopLeftArea() {
    if (const auto table = OurPlayer::activeTable)
        stake->setText(Tools::getThousandNumberedString(table->goldAmount));
}

void TableWithoutGame::changeMiddleText(bool) {
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    gameStartAnimationPanel->becomeVisible();
    if (table->getCurrentPlayerAmount() < table->playerAmount)
        gameStartAnimationPanel->changeMiddleTextWaitingPlayers();
    else
        gameStartAnimationPanel->changeMiddleTextToCome();
}
