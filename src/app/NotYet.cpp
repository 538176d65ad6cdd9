// Written by tools/not-yet.py: operations of the facades that aren't built yet. They do nothing or give an
// empty value, so that programs and tests link; what players would open tells them that it is to come. A real
// definition anywhere else takes the place of one here.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"

#define NOT_YET __attribute__((weak))

static void tellThatItIsToCome() {
    if (LogicClass::mainClass)
        LogicClass::mainClass->makeNotificationZoneVisible(Storage::getValue("ToCome"));
}

NOT_YET void LogicClass::init_inapprater() {}

NOT_YET auto MainClassS::clubStanding() -> ClubStanding { return {}; }
NOT_YET void MainClassS::sendDiscardClubMember(const PlayerRecord&) {}
NOT_YET void MainClassS::sendLeaveClub() {}
NOT_YET void MainClassS::showFriendRemovalInProgress(const Ref<PrivateChatPanelS>&) {}
NOT_YET void MainClassS::makeKeywordSaloonPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeKeywordSaloonPanel() {}
NOT_YET void MainClassS::makeTableSettingsFormVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeTableSettingsForm() {}
NOT_YET void MainClassS::makeTableInviterPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeTableInviterPanel() {}
NOT_YET auto MainClassS::getTableInviterPanel() -> Ref<TableInviterPanelS> { return {}; }
NOT_YET void MainClassS::tableInviterPanelRemovePlayers() {}
NOT_YET void MainClassS::tableInviterPanelResetPlayers() {}
NOT_YET void MainClassS::tableInviterPanelAddPlayer(const PlayerRecord&) {}
NOT_YET void MainClassS::tableInviterPanelRemovePlayer(const PlayerRecord&) {}
NOT_YET void MainClassS::tableInviterPanelPlayerStatusChange(const PlayerRecord&) {}
NOT_YET void MainClassS::tableInviterPanelPlayerPointChange(const PlayerRecord&) {}
NOT_YET void MainClassS::addATableInviteViewPanel(const TableRecord&) {}
NOT_YET void MainClassS::removeATableInviteViewPanel(const Ref<TableInviteViewPanelS>&) {}
NOT_YET void MainClassS::tableInviteViewUpdateTable(const TableRecord&) {}
NOT_YET void MainClassS::gameEndingPanel101RefreshNewGameSecondsText(int) {}
NOT_YET void MainClassS::sikayetEkraniAc(const PlayerRecord&) { tellThatItIsToCome(); }
NOT_YET void MainClassS::saklaSikayetEkrani() {}
NOT_YET void MainClassS::removeComplaintPlayerPanel() {}
NOT_YET void MainClassS::makeEmailChangePanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeEmailChangePanel() {}
NOT_YET void MainClassS::makePasswordChangePanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removePasswordChangePanel() {}
NOT_YET void MainClassS::makeAvatarChangePanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeAvatarChangePanel() {}
NOT_YET void MainClassS::makeNameChangePanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeNameChangePanel() {}
NOT_YET void MainClassS::refreshShop() {}
NOT_YET void MainClassS::magazaAbilityBuyGorunurYap() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeMagazaAbility() {}
NOT_YET void MainClassS::magazaAbilityOpenVipPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::magazaAbilityOpenShieldPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::magazaAbilityOpenBoostPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::makeMagazaAbilityBuyOkeyVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeMagazaAbilityBuyOkey() {}
NOT_YET auto MainClassS::getMagazaAbilityBuyOkey() -> Ref<MagazaAbilityBuyOkeyS> { return {}; }
NOT_YET void MainClassS::makeAdvertOkeyVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeAdvertOkey() {}
NOT_YET void MainClassS::makeGameEndingPanelGinVisible(const Ref<GameEndingPanelGinS>&) {}
NOT_YET void MainClassS::removeGameEndingPanelGin() {}
NOT_YET void MainClassS::gameEndingPanelGinRefreshExperienceAndLevelText() {}
NOT_YET void MainClassS::gameEndingPanelGinRefreshNewGameSecondsText(int) {}
NOT_YET void MainClassS::makeGameEndingPanelRummyVisible(const RummyGameEnding&) {}
NOT_YET void MainClassS::removeGameEndingPanelRummy() {}
NOT_YET void MainClassS::gameEndingPanelRummyRefreshExperienceAndLevelText() {}
NOT_YET void MainClassS::gameEndingPanelRummyRefreshNewGameSecondsText(int) {}
NOT_YET void MainClassS::makeGameEndingPanelRummyDetailsVisible(int, const RummyGameEnding&) {}
NOT_YET void MainClassS::removeGameEndingPanelRummyDetails() {}
NOT_YET void MainClassS::makeClubsPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubsPanel() {}
NOT_YET void MainClassS::refreshClubsPanelInfoData(const ClubRecord&) {}
NOT_YET void MainClassS::makeClubPanelVisible(const ClubRecord&, bool) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubPanel() {}
NOT_YET void MainClassS::refreshClubPanelInfoData(const ClubRecord&) {}
NOT_YET void MainClassS::refreshClubPanelMembersData(const ClubRecord&) {}
NOT_YET void MainClassS::refreshClubPanelMessagesData(const ClubRecord&) {}
NOT_YET void MainClassS::refreshClubPanelNotificationCount() {}
NOT_YET void MainClassS::makeClubOptionsPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubOptionsPanel() {}
NOT_YET void MainClassS::refreshClubOptionsPanelNotificationCount() {}
NOT_YET void MainClassS::showClubMemberPanel(const Ref<ClubMemberPanel>&) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubMemberPanel() {}
NOT_YET void MainClassS::makeClubCreatePanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubCreatePanel() {}
NOT_YET void MainClassS::showClubEditPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubEditPanel() {}
NOT_YET void MainClassS::showClubAddPointPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubAddPointPanel() {}
NOT_YET void MainClassS::refreshClubAddPointPanelData() {}
NOT_YET void MainClassS::showClubSeasonsPanel(const ClubRecord&) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubSeasonsPanel() {}
NOT_YET void MainClassS::refreshClubSeasonsPanel(const ClubRecord&) {}
NOT_YET void MainClassS::showClubApplicationsPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubApplicationsPanel() {}
NOT_YET void MainClassS::refreshClubApplicationsPanelPlayerData(const PlayerRecord&) {}
NOT_YET void MainClassS::refreshClubApplicationsPanelList() {}
NOT_YET void MainClassS::makeClubsSuggestedPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubsSuggestedPanel() {}
NOT_YET void MainClassS::refreshClubsSuggestedPanel(const Clubs&) {}
NOT_YET void MainClassS::showClubSearchPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubSearchPanel() {}
NOT_YET void MainClassS::refreshClubSearchPanel(const Clubs&) {}
NOT_YET void MainClassS::makeLevelUpPanelVisible(const std::string&, const std::string&) {}
NOT_YET void MainClassS::removeLevelUpPanel() {}
NOT_YET void MainClassS::makeLevelProgressPanelVisible(bool, bool) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeLevelProgressPanel() {}
NOT_YET void MainClassS::refreshLevelProgressPanel(bool, bool, bool) {}
NOT_YET void MainClassS::offerRewardsAfterGame(bool) {}
NOT_YET void MainClassS::makeTreasureRoomPanelVisible(bool) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeTreasureRoomPanel() {}
NOT_YET void MainClassS::makeTreasureOpenPanelVisible(int, double) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeTreasureOpenPanel() {}
NOT_YET void MainClassS::makeLoginRewardPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeLoginRewardPanel() {}
NOT_YET void MainClassS::refreshLoginRewardPanel(bool) {}
NOT_YET void MainClassS::makeDailyRewardPanelVisible(bool) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeDailyRewardPanel() {}
NOT_YET void MainClassS::makeDailyRewardPanelRefreshIfVisible() {}
NOT_YET void MainClassS::showLeagueFinalizedPanel() {}
NOT_YET void MainClassS::removeLeagueFinalizedPanel(const Ref<LeagueFinalizedPanel>&) {}
NOT_YET void MainClassS::makeTournamentPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeTournamentPanel() {}
NOT_YET void MainClassS::refreshTournamentPanel() {}
NOT_YET void MainClassS::tournamentPanelClearScreen() {}
NOT_YET void MainClassS::tournamentPanelPlayerJoined(const PlayerRecord&) {}
NOT_YET void MainClassS::tournamentPanelPlayerLeft(int) {}
NOT_YET void MainClassS::tournamentPanelChatMessageArrived(int, const std::string&) {}
NOT_YET void MainClassS::tournamentPanelChatStatusArrived() {}
NOT_YET void MainClassS::makeTournamentResultsPanelVisible(const TournamentReport&, bool, bool) {}
NOT_YET auto MainClassS::isTournamentResultsPanelShowingOurTablesTournament() -> bool { return {}; }
NOT_YET void MainClassS::makeDailyTopPanelVisible() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeDailyTopPanel() {}
NOT_YET void MainClassS::refreshDailyTopPanelPlayers() {}
NOT_YET void MainClassS::refreshDailyTopPanelCompletedGameAmount() {}
NOT_YET void MainClassS::refreshDailyTopPanelRewardedPlayers() {}
NOT_YET void MainClassS::makeLeaderboardPanelVisible(const std::shared_ptr<Players>&, bool) {}
NOT_YET void MainClassS::removeLeaderboardPanel() {}
NOT_YET void MainClassS::showLeaguePanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeLeaguePanel() {}
NOT_YET void MainClassS::refreshLeaguePanelData() {}
NOT_YET void MainClassS::showLeaguePanelInfoButton() {}
NOT_YET void MainClassS::showLeagueMedalsPanel(const PlayerRecord&) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeLeagueMedalsPanel() {}
NOT_YET void MainClassS::showLeagueInformationPanel() { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeLeagueInformationPanel() {}
NOT_YET void MainClassS::leagueInformationPanelRenderWinningsData() {}
NOT_YET void MainClassS::showClubLeaderboardMainPanel(bool) { tellThatItIsToCome(); }
NOT_YET void MainClassS::removeClubLeaderboardMainPanel() {}
NOT_YET void MainClassS::refreshClubLeaderboardClubData(const Clubs&) {}
NOT_YET void MainClassS::refreshClubLeaderboardPlayerSeasonPointData() {}
NOT_YET void MainClassS::refreshClubLeaderboardPlayerSeasonGameAmountData() {}
NOT_YET void MainClassS::refreshClubLeaderboardGoldData() {}
NOT_YET void MainClassS::refreshClubLeaderboardChampionsData() {}
