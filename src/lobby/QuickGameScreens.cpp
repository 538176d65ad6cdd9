// The quick-game panel in the screen manager.
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "lobby/LandscapeQuickGame.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeQuickGamePanelVisible(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel) {
    // Pişti has its own form, which comes with its table.
    if (Start::isPisti) return makeNotificationZoneVisible(Storage::getValue("ToCome"));
    saklaKisiBilgiEkrani();
    if (!OurPlayer::waitingToJoinQuickGame) removeQuickGamePanel();
    panels().showOnce<LandscapeQuickGame, QuickGamePanelS>(minimizeWhenClickedSearch, actAsFirstGamePanel);
}

void MainClassS::removeQuickGamePanel() {
    panels().remove<QuickGamePanelS>();
    OurPlayer::waitingToJoinQuickGame = false;
    panels().tell(&GirisEkraniS::stopAnimationsNowQuickGameButton);
}

MainClassS::Ref<QuickGamePanelS> MainClassS::getQuickGamePanel() { return panels().get<QuickGamePanelS>(); }
