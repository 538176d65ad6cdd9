#include "table/TableWithoutGame.h"

#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/CornerButtons.h"
#include "table/GameStartAnimationPanel.h"
#include "table/ValueBox.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiGostericiS.h"

namespace {

// Design units
constexpr Size designArea{1280, 720}, cloth{1920, 1080};
constexpr Point badgePlaces[] = {{100, 292}, {497, 20}, {497, 565}, {893, 292}};
constexpr double middleTop = 298;
constexpr ValueBox::Places stakePlaces{{0, 0, 68.9, 70.6}, {40, 5}, {75, 15}};
constexpr Point stakePlace{14, 35};

}  // namespace

void TableWithoutGame::initialize() {
    addAll();
    place();
    stage()->on(Event::resize, this, &TableWithoutGame::place);
}

void TableWithoutGame::addAll() {
    addPicture(*this, Assets::bg3, around({designArea.width / 2, designArea.height / 2}, cloth));
    stake = add(make<ValueBox>(Assets::gold, stakePlaces));
    menuButton = CornerButtons::addMenuButton(*this);
    chatButton = CornerButtons::addChatButton(*this);

    std::array<Rectangle, 4> boxes;
    for (std::size_t place = 0; place < badges.size(); ++place) {
        badges[place] = make<KisiGostericiS>(false, true);
        badges[place]->newInfoType(KisiGostericiS::typeGameOkey);
        add(badges[place])->moveTo(inPixels(badgePlaces[place]));
        boxes[place] = badges[place]->box();
    }
    middle = add(make<GameStartAnimationPanel>());
    middle->setY(Start::sV(middleTop));
    bubbles.build(*this);
    bubbles.placeAt(boxes);
}

void TableWithoutGame::place() {
    moveTo({Start::paddingWidth, Start::paddingHeight});
    stake->moveTo({stakePlace.x - Start::paddingWidth, stakePlace.y - Start::paddingHeight});
    menuButton->moveTo(CornerButtons::menuPlace());
    chatButton->moveTo(CornerButtons::chatPlace());
}

void TableWithoutGame::masayaGiriliyor() {
    bubbles.hideAll();
    refreshAllKisiGostericiler();
}

void TableWithoutGame::refreshAllKisiGostericiler() {
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    for (std::size_t place = 0; place < badges.size(); ++place) {
        const int seat = table->getSeatIndexFromUIPositionIndex(int(place));
        badges[place]->setVisible(seat < table->playerAmount);
        badges[place]->kisiyiYukle(table->arrayPlayers[seat], seat);
    }
    stake->setText(Tools::getThousandNumberedString(table->goldAmount));
    if (table->getCurrentPlayerAmount() < table->playerAmount)
        middle->changeMiddleTextWaitingPlayers();
    else
        middle->changeMiddleTextToCome();
}

void TableWithoutGame::seatsShuffled() {
    refreshAllKisiGostericiler();
    bubbles.showRemembered();
}

void TableWithoutGame::chatMesajiGeldi(int seat, const std::string& text, int) {
    if (!text.empty()) bubbles.show(seat, text);
}
