// Opens, closes and refreshes the panel with the players who have played the most games today.
#include "events/dailytop/DailyTopPanel.h"
#include "facades/MainClassS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeDailyTopPanelVisible() { panels().showAnew<DailyTopPanel>(); }
void MainClassS::removeDailyTopPanel() { panels().remove<DailyTopPanel>(); }
void MainClassS::refreshDailyTopPanelPlayers() { panels().tell(&DailyTopPanel::refreshPlayersDataViewed); }
void MainClassS::refreshDailyTopPanelRewardedPlayers() {
    panels().tell(&DailyTopPanel::refreshDailyTopPanelRewardedPlayers);
}
void MainClassS::refreshDailyTopPanelCompletedGameAmount() {
    panels().tell(&DailyTopPanel::refreshCompletedGameAmount);
}
