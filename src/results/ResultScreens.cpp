#include "facades/MainClassS.h"
#include "results/GameEndingPanel101S.h"
#include "results/GameEndingPanelS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeGameEndingPanelVisible(const OkeyGameEnding& ending) {
    slots->showAnew<GameEndingPanelS>(ending);
}
void MainClassS::removeGameEndingPanel() { slots->remove<GameEndingPanelS>(); }
void MainClassS::gameEndingPanelRefreshExperienceAndLevelText() {
    slots->tell<ResultPanel, GameEndingPanelS>(&ResultPanel::refreshExperienceAndLevelText);
}

void MainClassS::makeGameEndingPanel101Visible(const GameEnding101& ending) {
    slots->showAnew<GameEndingPanel101S>(ending);
}
void MainClassS::removeGameEndingPanel101() { slots->remove<GameEndingPanel101S>(); }
void MainClassS::gameEndingPanel101RefreshExperienceAndLevelText() {
    slots->tell<ResultPanel, GameEndingPanel101S>(&ResultPanel::refreshExperienceAndLevelText);
}
