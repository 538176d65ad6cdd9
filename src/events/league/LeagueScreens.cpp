// Opens, closes and refreshes the panels of the weekly league.
#include "events/league/LeagueFinalizedPanel.h"
#include "events/league/LeagueInformationPanel.h"
#include "events/league/LeagueMedalsPanel.h"
#include "events/league/LeaguePanel.h"
#include "facades/MainClassS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::showLeaguePanel() { panels().showOnce<LeaguePanel>(); }
void MainClassS::removeLeaguePanel() { panels().remove<LeaguePanel>(); }
void MainClassS::refreshLeaguePanelData() { panels().tell(&LeaguePanel::refresh_view); }
void MainClassS::showLeaguePanelInfoButton() { panels().tell(&LeaguePanel::showInfoButton); }

void MainClassS::showLeagueMedalsPanel(const PlayerRecord& player) {
    panels().showAnew<LeagueMedalsPanel>(player);
}
void MainClassS::removeLeagueMedalsPanel() { panels().remove<LeagueMedalsPanel>(); }

void MainClassS::showLeagueInformationPanel() { panels().showAnew<LeagueInformationPanel>(); }
void MainClassS::removeLeagueInformationPanel() { panels().remove<LeagueInformationPanel>(); }
void MainClassS::leagueInformationPanelRenderWinningsData() {
    panels().tell(&LeagueInformationPanel::renderWinningsData);
}

void MainClassS::showLeagueFinalizedPanel() { panels().addToTurns<LeagueFinalizedPanel>(League::lastResult); }
void MainClassS::removeLeagueFinalizedPanel(const Ref<LeagueFinalizedPanel>& panel) {
    if (panel) panel->dispose();
    showLevelUpPanelOrLeagueFinalizedPanelIfInvisible();
}
