// Opens, closes and refreshes the rankings.
#include "events/rankings/ClubLeaderboardMainPanel.h"
#include "events/rankings/LeaderBoardPanelS.h"
#include "facades/MainClassS.h"
#include "ui/screens/PanelSlots.h"

using Rankings = ClubLeaderboardMainPanel;

// The players of a panel can't be exchanged, so a new ranking replaces the whole panel. With
// `onlyIfVisible`, a ranking that arrives while no panel is showing is prepared but stays hidden.
void MainClassS::makeLeaderboardPanelVisible(const std::shared_ptr<Players>& players, bool onlyIfVisible) {
    // This must be asked before the old panel is removed, because afterwards the answer would be
    // lost and an open ranking would vanish when it is updated.
    const bool wasVisible = panels().isShowing<LeaderBoardPanelS>();
    removeLeaderboardPanel();
    const auto panel = panels().addHidden<LeaderBoardPanelS>(players);
    if (wasVisible || !onlyIfVisible) panels().bringUp(panel);
}
void MainClassS::removeLeaderboardPanel() { panels().remove<LeaderBoardPanelS>(); }

void MainClassS::showClubLeaderboardMainPanel(bool showGoldRankPanel) {
    panels().showOnce<Rankings>(showGoldRankPanel);
}
void MainClassS::removeClubLeaderboardMainPanel() { panels().remove<Rankings>(); }

// The argument isn't used, because ClubLeaderboardPanel reads the clubs from ClubDatabase.
void MainClassS::refreshClubLeaderboardClubData(const Clubs&) {
    panels().tell(&Rankings::refresh, Rankings::Tab::clubs);
}
void MainClassS::refreshClubLeaderboardPlayerSeasonPointData() {
    panels().tell(&Rankings::refresh, Rankings::Tab::seasonPoints);
}
void MainClassS::refreshClubLeaderboardPlayerSeasonGameAmountData() {
    panels().tell(&Rankings::refresh, Rankings::Tab::seasonGames);
}
void MainClassS::refreshClubLeaderboardGoldData() { panels().tell(&Rankings::refresh, Rankings::Tab::gold); }
void MainClassS::refreshClubLeaderboardChampionsData() {
    panels().tell(&Rankings::refresh, Rankings::Tab::champions);
}
