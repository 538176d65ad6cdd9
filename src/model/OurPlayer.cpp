#include "model/OurPlayer.h"

#include "engine/Tools.h"
#include "facades/Start.h"
#include "model/Table.h"

using engine::Tools;

namespace {

template <class Records, class Member>
int placeOf(const Records& records, Member member, int id) {
    const auto found = std::ranges::find_if(records, [&](const auto& each) { return (*each).*member == id; });
    return found == records.end() ? -1 : static_cast<int>(found - records.begin());
}

}  // namespace

bool OurPlayer::IsGameStarted() { return activeTable && activeTable->gameStarted; }
bool OurPlayer::IsHost() { return activeTable && activeTable->AmIHost(); }
int OurPlayer::findPlayer(int playerIndex) {
    return placeOf(playersOfSaloon, &Player::playerIndex, playerIndex);
}
int OurPlayer::findTable(int tableID) { return placeOf(tablesOfSaloon, &Table::tableID, tableID); }

std::shared_ptr<Player> OurPlayer::playerOfSaloon(int playerIndex) {
    const int place = findPlayer(playerIndex);
    return place < 0 ? nullptr : playersOfSaloon[static_cast<std::size_t>(place)];
}
std::shared_ptr<Table> OurPlayer::tableOfSaloon(int tableID) {
    const int place = findTable(tableID);
    return place < 0 ? nullptr : tablesOfSaloon[static_cast<std::size_t>(place)];
}
std::shared_ptr<Table> OurPlayer::ourTable(int saloonID, int tableID) {
    const bool isThere = activeTable && activeTable->saloonID == saloonID && activeTable->tableID == tableID;
    return isThere ? activeTable : nullptr;
}

std::shared_ptr<Player> OurPlayer::playerLeftSaloon(int playerIndex) {
    const int place = findPlayer(playerIndex);
    if (place < 0) return nullptr;
    const auto player = playersOfSaloon[static_cast<std::size_t>(place)];
    playersOfSaloon.erase(playersOfSaloon.begin() + place);
    return player;
}

void OurPlayer::tableOfSaloonChanged(const std::shared_ptr<Table>& table) {
    if (const int place = findTable(table->tableID); place >= 0)
        tablesOfSaloon.erase(tablesOfSaloon.begin() + place);
    const bool isOpenToUs = table->requiresWin <= us.win && table->requiresPoint <= us.point;
    const auto isUs = [](const auto& player) { return player && player->facebookID == us.facebookID; };
    if (table->getCurrentPlayerAmount() > 0 &&
        (!Start::isPisti || isOpenToUs || std::ranges::any_of(table->players(), isUs)))
        tablesOfSaloon.push_back(table);
}

std::shared_ptr<Player> OurPlayer::getInfoAsPlayer() {
    return std::make_shared<Player>(static_cast<const PlayerProfile&>(us));
}

double OurPlayer::getRemainingTimeToRewarded() {
    if (remainingTimeToRewardedServerRepliedAtTime == -1) return 1;
    return remainingTimeToRewarded - (Tools::getTimeInMillis() - remainingTimeToRewardedServerRepliedAtTime);
}

void OurPlayer::setRemainingTimeToRewarded(double millis) {
    remainingTimeToRewarded = millis;
    remainingTimeToRewardedServerRepliedAtTime = Tools::getTimeInMillis();
}

bool OurPlayer::signedIn(const std::string& accountId) {
    us.facebookID = accountId;
    if (std::exchange(accountOfStatistics, accountId) == accountId) return false;
    // The login packet doesn't contain the following values, so the values of the last account are cleared.
    us.highestPoint = 0;
    us.knock = us.gin = us.undercut = 0;
    us.medals.fill(-1);
    us.leagueLevel = -1;
    us.gotStats = false;
    us.lastStatsGetTime = 0;
    dailyPlayAmount = 0;
    dailyQuestsEndMillis = 0;
    dailyRewarded = {};
    return true;
}

void OurPlayer::receivedStats(PlayerStatistics statistics) {
    statistics.clubID = us.clubID;
    us.receivedStats(statistics);
}

void OurPlayer::ResetOurPlayerServerSideInformation() {
    us.playerIndex = -1;
    us.facebookID = "0";
    for (std::string* text : {&us.facebookName, &us.userFacebookID, &userFacebookName, &facebookAccessKey,
                              &appleID, &activeSaloonName, &activeSaloonNameEn})
        text->clear();
    email.reset();
    updateNameWithFacebook = 0;

    us.point = 0;
    us.win = us.lose = us.run = 0;
    us.clubID = -1;

    activeSaloonID = -1;
    playersOfSaloon.clear();
    tablesOfSaloon.clear();
    activeTable.reset();

    waitingToJoinQuickGame = waitingToJoinTournament = false;
    quickSearchEndsToCome = 0;
    remainingTimeToRewarded = longAway;
    remainingTimeToRewardedServerRepliedAtTime = -1;
}
