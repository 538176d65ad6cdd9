#include "events/dailytop/DailyTop.h"

#include <algorithm>

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"

namespace {
constexpr double requestPause = 20'000;
constexpr int askForAll = 2;
constexpr std::size_t placesAlwaysShown = 3;
}  // namespace

void DailyTop::request() {
    const double now = engine::Tools::getTimeInMillis();
    if (now - lastMidnightRefreshRequestTime < requestPause) return;
    lastMidnightRefreshRequestTime = now;
    Packet packet(C::packetCodeDailyTopEvent);
    packet.putByte(askForAll);
    Start::logicClass->sendPacketToHost(packet);
}

DailyTop::Players DailyTop::ranking() {
    if (!topPlayers || !rewards) return {};
    Players ranking = *topPlayers;
    while (ranking.size() < placesAlwaysShown) ranking.push_back(std::make_shared<DailyTopPlayer>());
    for (std::size_t place = 0; place < ranking.size(); ++place) {
        const DailyTopPrize prize = place < rewards->size() ? (*rewards)[place] : DailyTopPrize{};
        DailyTopPlayer& row = *ranking[place];
        row.leaderBoardId = static_cast<int>(place);
        row.dailyTopBoxedReward = prize.isBoxed;
        row.dailyTopGoldReward = prize.gold;
        row.dailyTopExpReward = prize.experience;
    }
    return ranking;
}

std::shared_ptr<DailyTopPlayer> DailyTop::ourPrize() {
    if (!rewardedPlayers) return nullptr;
    const auto us = std::ranges::find(*rewardedPlayers, OurPlayer::us.facebookID,
                                      [](const auto& row) { return row->player->facebookID; });
    return us == rewardedPlayers->end() ? nullptr : *us;
}

std::string DailyTop::getGoldText(double gold) {
    constexpr double shortenedFrom = 10'000'000;
    return engine::Tools::getShortedThousandNumberedString(gold, shortenedFrom);
}
