#include "events/levels/LevelProgressPanel.h"
#include "events/levels/LevelUpPanelS.h"
#include "events/logincalendar/LoginRewardPanel.h"
#include "events/quests/DailyRewardPanelS.h"
#include "events/treasure/TreasureOpenPanel.h"
#include "events/treasure/TreasureRoomPanel.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "ui/screens/PanelSlots.h"

namespace {
/** In seconds. The login calendar opens a moment after the login. Until then the player sees the lobby, and
 * the calendar's pictures are loaded. */
constexpr double pauseBeforeCalendar = 0.3;
}  // namespace

void MainClassS::makeDailyRewardPanelVisible(bool useDemoData) {
    slots->showOnce<DailyRewardPanelS>(useDemoData);
}
void MainClassS::removeDailyRewardPanel() { slots->remove<DailyRewardPanelS>(); }
void MainClassS::makeDailyRewardPanelRefreshIfVisible() { slots->renew<DailyRewardPanelS>(); }

void MainClassS::makeTreasureRoomPanelVisible(bool onlyIfOpen) {
    if (onlyIfOpen)
        slots->renew<TreasureRoomPanel>();
    else
        slots->showAnew<TreasureRoomPanel>();
    // If a chest is just being opened, its panel stays in front of the treasure room.
    if (const auto opening = slots->find<TreasureOpenPanel>()) makeForemostComponent(opening.get());
}
void MainClassS::removeTreasureRoomPanel() { slots->remove<TreasureRoomPanel>(); }
void MainClassS::makeTreasureOpenPanelVisible(int chestIndex, double goldAmount) {
    slots->showAnew<TreasureOpenPanel>(chestIndex, goldAmount);
}
void MainClassS::removeTreasureOpenPanel() { slots->remove<TreasureOpenPanel>(); }

void MainClassS::makeLevelProgressPanelVisible(bool showPlayButton, bool showActionButtons) {
    slots->showAnew<LevelProgressPanel>(showPlayButton, showActionButtons);
}
void MainClassS::removeLevelProgressPanel() { slots->remove<LevelProgressPanel>(); }
void MainClassS::refreshLevelProgressPanel(bool force, bool showPlayButton, bool showActionButtons) {
    if (force)
        makeLevelProgressPanelVisible(showPlayButton, showActionButtons);
    else
        slots->renew<LevelProgressPanel>(showPlayButton, showActionButtons);
}
void MainClassS::offerRewardsAfterGame(bool isQuickGame) {
    LevelProgressPanel::checkIfThereIsRewardsDataOpenNow(isQuickGame);
}

void MainClassS::makeLevelUpPanelVisible(const std::string& targetLevelText,
                                         const std::string& rewardGoldAmount) {
    removeLevelUpPanel();
    slots->addToTurns<LevelUpPanelS>(targetLevelText, rewardGoldAmount);
}
void MainClassS::removeLevelUpPanel() {
    if (slots->remove<LevelUpPanelS>()) showLevelUpPanelOrLeagueFinalizedPanelIfInvisible();
}

void MainClassS::makeLoginRewardPanelVisible() { slots->showAnew<LoginRewardPanel>(); }
void MainClassS::removeLoginRewardPanel() { slots->remove<LoginRewardPanel>(); }
void MainClassS::refreshLoginRewardPanel(bool force) {
    // A calendar may be hidden until a game is over, or because the connection was lost. If there is no
    // reward to claim any more, the hidden calendar is removed, so that it isn't shown later.
    const bool hasReward = LoginRewardPanel::calendar.claimable != LoginCalendar::noDay;
    if (!hasReward && !slots->isShowing<LoginRewardPanel>()) removeLoginRewardPanel();
    slots->renew<LoginRewardPanel>();
    if (!force || Start::isPisti) return;  // Pişti has no login calendar
    // The server may open the calendar at any time. During a game, the panel waits until the game is over.
    if (!slots->find<LoginRewardPanel>()) slots->addToTurns<LoginRewardPanel>();
    after(this, pauseBeforeCalendar, [this] { showLevelUpPanelOrLeagueFinalizedPanelIfInvisible(); });
}
