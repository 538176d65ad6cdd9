#include "events/league/League.h"

#include <algorithm>
#include <cmath>

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OfOneAccount.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"

namespace {

constexpr double requestPause = 3000;
enum Request { leagueTable = 1, winningsOfLastGames = 3 };

void ask(Request request, double& lastMillis) {
    const double now = engine::Tools::getTimeInMillis();
    if (now - lastMillis <= requestPause) return;
    lastMillis = now;
    Packet packet(C::packetCodeLeague);
    packet.putByte(request);
    Start::logicClass->sendPacketToHost(packet);
}

}  // namespace

void LeagueTable::rank() {
    for (std::size_t i = 0; i < players.size(); ++i) {
        const int place = static_cast<int>(i);
        LeaguePlayer& row = *players[i];
        row.leaderBoardId = place;
        row.leagueIsGreen = place < greenRowAmount;
        row.leagueIsBlue = !row.leagueIsGreen && place < greenRowAmount + blueRowAmount;
        row.leagueIsRed = !row.leagueIsGreen && !row.leagueIsBlue;
        row.leagueRewardGold = i < rankRewards.size() ? rankRewards[i]
                               : row.leagueIsGreen    ? rankGreenZoneReward
                               : row.leagueIsBlue     ? rankBlueZoneReward
                                                      : 0;
        row.leagueMedalLevel = place < medalEarnersAmount ? level : -1;
    }
}

void League::requestLeague() { ask(leagueTable, lastLeagueRequestMillis); }
void League::requestWinnings() { ask(winningsOfLastGames, lastWinningsRequestMillis); }

namespace {
const OfOneAccount league(&League::forgetPlayer);
}

void League::forgetPlayer() {
    table = {};
    currentRank = -1;
    lastResult = {};
    winnings.reset();
    lastLeagueRequestMillis = lastWinningsRequestMillis = 0;
    forgetWeek();
}

std::string League::getTimeText(double millisLeft) {
    constexpr double second = 1000, minute = 60 * second, hour = 60 * minute, day = 24 * hour;
    constexpr double toldInHours = 99 * hour;
    const double left = std::max(0.0, millisLeft);
    const auto whole = [left](double unit) { return std::floor(left / unit); };
    if (left > toldInHours) {
        const auto number = [](double value) { return std::to_string(static_cast<long long>(value)); };
        return Storage::fill("DaysAndHours", {number(whole(day)), number(whole(hour) - 24 * whole(day))});
    }
    const auto twoDigits = [](double value) { return engine::Tools::getTwoDigitText(value); };
    return twoDigits(whole(hour)) + " : " + twoDigits(std::fmod(whole(minute), 60)) + " : " +
           twoDigits(std::fmod(whole(second), 60));
}

std::string League::getGoldText(double gold) {
    constexpr double shortenedFrom = 9'000'000'000;
    return engine::Tools::getShortedThousandNumberedString(gold, shortenedFrom);
}
