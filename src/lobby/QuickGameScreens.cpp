// Functions of the screen manager for the quick-game panel.
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "lobby/LandscapeQuickGame.h"
#include "lobby/PistiQuickGame.h"
#include "model/OfOneAccount.h"
#include "model/OurPlayer.h"
#include "ui/screens/PanelSlots.h"

namespace {
const OfOneAccount search([] { screens().removeQuickGamePanel(); });
}

void MainClassS::makeQuickGamePanelVisible(bool minimizeWhenClickedSearch, bool actAsFirstGamePanel) {
    saklaKisiBilgiEkrani();
    if (!OurPlayer::waitingToJoinQuickGame) removeQuickGamePanel();
    if (Start::isPisti)
        panels().showOnce<PistiQuickGame, QuickGamePanelS>(minimizeWhenClickedSearch, actAsFirstGamePanel);
    else
        panels().showOnce<LandscapeQuickGame, QuickGamePanelS>(minimizeWhenClickedSearch,
                                                               actAsFirstGamePanel);
}

void MainClassS::removeQuickGamePanel() {
    panels().remove<QuickGamePanelS>();
    OurPlayer::waitingToJoinQuickGame = false;
    panels().tell(&GirisEkraniS::stopAnimationsNowQuickGameButton);
}

MainClassS::Ref<QuickGamePanelS> MainClassS::getQuickGamePanel() { return panels().get<QuickGamePanelS>(); }
