// Reacts to the buttons of the Pişti table and to touches on our cards.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/pisti/HostScreen.h"
#include "table/pisti/MasaEkraniTableZoneS.h"
#include "table/pisti/MasaPuanEkraniDetayliS.h"
#include "table/pisti/MasaSmallScreenSubMenuS.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"

/** Asks the server to play the card. The card moves when the server reports the play, see Reports.cpp. */
void MasaEkraniTableZoneS::touchHandlerCard(const Card& card) {
    if (isOurTurn() && card.position >= 0)
        deal()->sendPlayCardRequestPacket(*OurPlayer::activeTable, card.position);
}

void MasaEkraniTableZoneS::exitTableButton_click() {
    const auto& table = OurPlayer::activeTable;
    if (!table) return;
    const bool costsPoints =
        table->gameStarted && table->pointGame != 0 && table->getCurrentPlayerAmount() == table->playerAmount;
    if (costsPoints)
        screens().makeDoYouWantToLeaveGamePanelVisible();
    else
        screens().askToLeaveTable();
}

void MasaEkraniTableZoneS::watchSaloon() {
    screens().gosterSaloonEkrani();
    screens().saklaMasaEkrani();
}

void MasaEkraniTableZoneS::toggleScores() {
    tableDetailedPointPanel->setVisible(!tableDetailedPointPanel->isVisible());
}

void MasaEkraniTableZoneS::toggleSound() {
    C::sesAcik = !C::sesAcik;
    showSoundTexts();
}

/** The buttons show what the next press does. While the sound is on, they offer to turn it off. */
void MasaEkraniTableZoneS::showSoundTexts() {
    const std::string& text = Storage::getValue(C::sesAcik ? "SoundOff" : "SoundOn");
    soundButton->setText(text);
    tableSubMenuPanel->soundButton->setText(text);
}

void MasaEkraniTableZoneS::toggleHostScreen(const Ref<HostScreen>& screen) {
    const bool opens = !screen->isVisible();
    screen->setVisible(opens);
    playArea->setVisible(!opens);
    if (opens) screen->enteringScreen();
}

void MasaEkraniTableZoneS::closeHostScreens() {
    for (const Ref<HostScreen>& screen : {tableKickScreen, Ref<HostScreen>(tableInviteScreen)})
        if (screen) screen->setVisible(false);
    playArea->setVisible(true);
    screens().removeTableSettingsForm();
}
