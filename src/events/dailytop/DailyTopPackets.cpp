// Reads the packets about the daily ranking of the players by their number of games. They contain today's
// ranking, its prizes, and yesterday's winners.
#include "events/EventReaders.h"
#include "events/ListedAccount.h"
#include "events/dailytop/DailyTop.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"

namespace {

using Body = LogicClass::Body;
using Row = std::shared_ptr<DailyTopPlayer>;

Row readTopPlayer(Body& body) {
    const auto row = std::make_shared<DailyTopPlayer>();
    row->player = std::make_shared<Player>();
    row->player->facebookID = fields::text(body);
    row->player->facebookName = fields::name(body);
    row->dailyTopGameAmount = body.readInt();
    fields::pictureOfListed(body, *row->player);
    return row;
}

DailyTopPrize readPrize(Body& body) {
    const bool isBoxed = body.readBoolean();
    const int gold = body.readInt();
    return {isBoxed, gold, body.readInt()};
}

Row readRewardedPlayer(Body& body) {
    const auto row = std::make_shared<DailyTopPlayer>();
    const DailyTopPrize prize = readPrize(body);
    row->dailyTopBoxedReward = prize.isBoxed;
    row->dailyTopGoldReward = prize.gold;
    row->dailyTopExpReward = prize.experience;
    row->dailyTopGameAmount = body.readInt();
    row->player = fields::listedPlayer(body);
    return row;
}

/** Replaces a stored list with the list in the packet, and refreshes the open panel. If the packet contains
 * no list, the stored list becomes empty, and the open panel still shows the old list. */
template <class List, class Read>
void replace(std::optional<List>& list, Body& body, Read readEntry, void (MainClassS::*refresh)()) {
    if (body.readByte() != 1) {
        list.emplace();
        return;
    }
    list = fields::list(body.readShort(), [&] { return readEntry(body); });
    (screens().*refresh)();
}

}  // namespace

void arrived_packetCodeDailyTopEvent(LogicClass&, Body& body) {
    enum Kind { ranking = 1, prizes = 2, winnersOfYesterday = 3 };
    switch (body.readByte()) {
        case ranking:
            return replace(DailyTop::topPlayers, body, readTopPlayer,
                           &MainClassS::refreshDailyTopPanelPlayers);
        case prizes:
            return replace(DailyTop::rewards, body, readPrize, &MainClassS::refreshDailyTopPanelPlayers);
        case winnersOfYesterday:
            return replace(DailyTop::rewardedPlayers, body, readRewardedPlayer,
                           &MainClassS::refreshDailyTopPanelRewardedPlayers);
        default:
            return;
    }
}
