#include "facades/MainClassS.h"
#include "results/GameEndingPanelS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeGameEndingPanelVisible(const OkeyGameEnding& ending) {
    slots->showAnew<GameEndingPanelS>(ending);
}
void MainClassS::removeGameEndingPanel() { slots->remove<GameEndingPanelS>(); }
void MainClassS::gameEndingPanelRefreshExperienceAndLevelText() {
    slots->tell<ResultPanel, GameEndingPanelS>(&ResultPanel::refreshExperienceAndLevelText);
}
