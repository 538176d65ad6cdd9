// Opens, closes and refreshes the panels of tournaments. The functions that show and hide an existing panel
// with results are in ui/screens/PopupArbitration.cpp.
#include "events/tournament/LandscapeTournament.h"
#include "events/tournament/PistiTournament.h"
#include "events/tournament/TournamentResultsPanelS.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "model/OfOneAccount.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "ui/screens/PanelSlots.h"

namespace {
const OfOneAccount wait([] { screens().removeTournamentPanel(); });
}

void MainClassS::makeTournamentPanelVisible() {
    if (!OurPlayer::waitingToJoinTournament) removeTournamentPanel();
    if (Start::isPisti)
        panels().showOnce<PistiTournament, TournamentPanelS>();
    else
        panels().showOnce<LandscapeTournament, TournamentPanelS>();
}

void MainClassS::removeTournamentPanel() {
    panels().remove<TournamentPanelS>();
    OurPlayer::waitingToJoinTournament = false;
    panels().tell(&GirisEkraniS::stopAnimationsNowTournamentButton);
}

void MainClassS::refreshTournamentPanel() { panels().tell(&TournamentPanelS::refreshPanel); }
void MainClassS::tournamentPanelClearScreen() { panels().tell(&TournamentPanelS::clearPlayersList); }
void MainClassS::tournamentPanelPlayerJoined(const PlayerRecord& player) {
    panels().tell(&TournamentPanelS::playerJoined, player);
}
void MainClassS::tournamentPanelPlayerLeft(int playerIndex) {
    panels().tell(&TournamentPanelS::playerLeft, playerIndex);
}
void MainClassS::tournamentPanelChatMessageArrived(int playerIndex, const std::string& text) {
    panels().tell(&TournamentPanelS::tournamentPanelChatMessageArrived, playerIndex, text);
}
void MainClassS::tournamentPanelChatStatusArrived() {
    panels().tell(&TournamentPanelS::tournamentPanelChatStatusArrived);
}

void MainClassS::makeTournamentResultsPanelVisible(const TournamentReport& report, bool show, bool delayed) {
    constexpr double delay = 1.4;
    panels().remove<TournamentResultsPanelS>();
    const auto panel = panels().addHidden<TournamentResultsPanelS>(report);
    if (show && delayed)
        after(this, delay, [this] { makeCurrentTournamentResultsPanelVisible(); });
    else if (show)
        panels().bringUp(panel);
}

bool MainClassS::isTournamentResultsPanelShowingOurTablesTournament() {
    const auto panel = panels().get<TournamentResultsPanelS>();
    const auto table = OurPlayer::activeTable;
    return panel && table && table->tournamentIndex == panel->tournamentIndex;
}
