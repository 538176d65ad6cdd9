#include "facades/MainClassS.h"
#include "results/GameEndingPanel101S.h"
#include "results/GameEndingPanelGinS.h"
#include "results/GameEndingPanelRummyDetailsS.h"
#include "results/GameEndingPanelRummyS.h"
#include "results/GameEndingPanelS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeGameEndingPanelVisible(const OkeyGameEnding& ending) {
    removeNotificationZone();  // a notice would cover the title of the panel
    slots->showAnew<GameEndingPanelS>(ending);
}
void MainClassS::removeGameEndingPanel() { slots->remove<GameEndingPanelS>(); }
void MainClassS::gameEndingPanelRefreshExperienceAndLevelText() {
    slots->tell<GameResult, GameEndingPanelS>(&GameResult::refreshExperienceAndLevelText);
}

void MainClassS::makeGameEndingPanel101Visible(const GameEnding101& ending) {
    removeNotificationZone();
    slots->showAnew<GameEndingPanel101S>(ending);
}
void MainClassS::removeGameEndingPanel101() { slots->remove<GameEndingPanel101S>(); }
void MainClassS::gameEndingPanel101RefreshExperienceAndLevelText() {
    slots->tell<GameResult, GameEndingPanel101S>(&GameResult::refreshExperienceAndLevelText);
}

void MainClassS::makeGameEndingPanelRummyVisible(const RummyGameEnding& ending) {
    removeNotificationZone();
    slots->showAnew<GameEndingPanelRummyS>(ending);
}
void MainClassS::removeGameEndingPanelRummy() {
    slots->remove<GameEndingPanelRummyS>();
    showLevelUpPanelOrLeagueFinalizedPanelIfInvisible();
}

void MainClassS::gameEndingPanelRummyRefreshExperienceAndLevelText() {
    slots->tell<GameResult, GameEndingPanelRummyS>(&GameResult::refreshExperienceAndLevelText);
}
void MainClassS::makeGameEndingPanelRummyDetailsVisible(int round, const RummyGameEnding& ending) {
    slots->showAnew<GameEndingPanelRummyDetailsS>(round, ending);
}
void MainClassS::removeGameEndingPanelRummyDetails() { slots->remove<GameEndingPanelRummyDetailsS>(); }

void MainClassS::makeGameEndingPanelGinVisible(const GinGameEnding& ending) {
    removeNotificationZone();
    slots->showAnew<GameEndingPanelGinS>(ending);
}
void MainClassS::removeGameEndingPanelGin() {
    slots->remove<GameEndingPanelGinS>();
    showLevelUpPanelOrLeagueFinalizedPanelIfInvisible();
}
void MainClassS::gameEndingPanelGinRefreshExperienceAndLevelText() {
    slots->tell<GameResult, GameEndingPanelGinS>(&GameResult::refreshExperienceAndLevelText);
}

void MainClassS::removeResults() {
    slots->remove<GameEndingPanelS>();
    slots->remove<GameEndingPanel101S>();
    slots->remove<GameEndingPanelRummyS>();
    slots->remove<GameEndingPanelRummyDetailsS>();
    slots->remove<GameEndingPanelGinS>();
}

void MainClassS::tellResultsOfNextGame(int seconds) {
    slots->tell<GameResult, GameEndingPanelS>(&GameResult::refreshNewGameSecondsText, seconds);
    slots->tell<GameResult, GameEndingPanel101S>(&GameResult::refreshNewGameSecondsText, seconds);
    slots->tell<GameResult, GameEndingPanelRummyS>(&GameResult::refreshNewGameSecondsText, seconds);
    slots->tell<GameResult, GameEndingPanelGinS>(&GameResult::refreshNewGameSecondsText, seconds);
}
