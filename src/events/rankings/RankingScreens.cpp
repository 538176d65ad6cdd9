// The rankings in the screen manager.
#include "events/rankings/LeaderBoardPanelS.h"
#include "facades/MainClassS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeLeaderboardPanelVisible(const std::shared_ptr<Players>& players, bool onlyIfVisible) {
    const bool wasVisible = panels().isShowing<LeaderBoardPanelS>();
    removeLeaderboardPanel();
    const auto panel = panels().addHidden<LeaderBoardPanelS>(players);
    if (wasVisible || !onlyIfVisible) panels().bringUp(panel);
}
void MainClassS::removeLeaderboardPanel() { panels().remove<LeaderBoardPanelS>(); }
