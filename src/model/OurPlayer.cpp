#include "model/OurPlayer.h"

#include "engine/Tools.h"
#include "facades/Start.h"
#include "model/Player.h"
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
    const bool isOpenToUs = table->requiresWin <= win && table->requiresPoint <= point;
    const auto isUs = [](const auto& player) { return player && player->facebookID == facebookID; };
    if (table->getCurrentPlayerAmount() > 0 &&
        (!Start::isPisti || isOpenToUs || std::ranges::any_of(table->players(), isUs)))
        tablesOfSaloon.push_back(table);
}

std::shared_ptr<Player> OurPlayer::getInfoAsPlayer() {
    auto us = std::make_shared<Player>();
    us->playerIndex = indexNumber;
    us->facebookID = facebookID;
    us->facebookName = facebookName;
    us->userFacebookID = userFacebookID;
    us->prefersPicture = prefersPicture;
    us->pictureIndex = pictureIndex;
    us->isVIP = isVIP;
    us->isSHIELD = isShieldProtected;
    us->isBOOST = isBOOST;
    us->level = level;
    us->gotStats = gotStats;
    static_cast<PlayerStatistics&>(*us) = {win,   lose, run,      point,  highestPoint, startTime,
                                           knock, gin,  undercut, clubID, medals,       leagueLevel};
    return us;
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
    facebookID = accountId;
    if (std::exchange(accountOfStatistics, accountId) == accountId) return false;
    // The rest of the statistics comes with the login itself.
    highestPoint = 0;
    knock = gin = undercut = 0;
    medals.fill(-1);
    leagueLevel = -1;
    gotStats = false;
    lastStatsGetTime = 0;
    return true;
}

void OurPlayer::receivedStats(const PlayerStatistics& it) {
    win = it.win, lose = it.lose, run = it.run;
    point = it.point;
    highestPoint = it.highestPoint;
    startTime = it.startTime;
    knock = it.knock, gin = it.gin, undercut = it.undercut;
    medals = it.medals;
    leagueLevel = it.leagueLevel;
    gotStats = true;
    lastStatsGetTime = Tools::getTimeInMillis();
}

void OurPlayer::ResetOurPlayerServerSideInformation() {
    indexNumber = -1;
    facebookID = "0";
    for (std::string* text : {&facebookName, &userFacebookID, &userFacebookName, &facebookAccessKey, &appleID,
                              &activeSaloonName, &activeSaloonNameEn})
        text->clear();
    email.reset();
    updateNameWithFacebook = 0;

    point = 0;
    win = lose = run = 0;
    clubID = -1;

    activeSaloonID = -1;
    playersOfSaloon.clear();
    tablesOfSaloon.clear();
    activeTable.reset();

    waitingToJoinQuickGame = waitingToJoinTournament = false;
    remainingTimeToRewarded = longAway;
    remainingTimeToRewardedServerRepliedAtTime = -1;
}
