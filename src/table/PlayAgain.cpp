// The "Play again" button. It appears when a player has left after a quick game, because no new players come
// to this table. It leaves the table and looks for another quick game.
#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/LandscapeTableZone.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
constexpr Size buttonSize{255.6, 91.8};
}

void LandscapeTableZone::addPlayAgainButton() {
    quitTableButton = add(make<MButtonBlue>(buttonSize.width, buttonSize.height));
    quitTableButton->setPictures(Assets::BlueButtonE, Assets::BlueButtonEPress);
    quitTableButton->setText(Storage::getValue("PlayAgain"));
    quitTableButton->on(Event::triggered, this, [] {
        screens().askToLeaveTable();
        screens().makeQuickGamePanelVisible(false);
    });
    quitTableButton->setVisible(false);
}

void LandscapeTableZone::offerPlayAgain() {
    const auto table = OurPlayer::activeTable;
    if (table && table->isQuickGame && table->getCurrentPlayerAmount() < table->playerAmount)
        quitTableButton->setVisible(true);
}
