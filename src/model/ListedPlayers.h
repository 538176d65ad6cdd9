// What a list shows beside its players: a record for each kind of row. Rows share the player's own record, so
// that its picture is loaded once.
#pragma once
#include <memory>

#include "model/Player.h"

/** A row of anything that ranks players: by gold, by the season's points or games, or as champions. */
struct RankedPlayer {
    std::shared_ptr<Player> player;
    /** The place, from 0. */
    int leaderBoardId = 0;
    /** Our own row, beyond the listed ones: "100+". */
    bool leaderBoardIdShouldUsePlusLetter = false;
    int seasonPoint = 0, seasonGameAmount = 0;
};

struct ClubMember {
    std::shared_ptr<Player> player;
    /** The place among the members, highest level first, from 0. */
    int memberId = 0;
    int seasonPoint = 0;
};

/** Somebody who asks to join our club. */
struct ClubApplication {
    std::shared_ptr<Player> player;
    /** The place in the server's list, from 0. */
    int memberId = 0;
    /** On the server's clock, in milliseconds. */
    double applicationTime = 0;
};

/** A row of the week's league. The table's zones, rewards and medals follow from its place. */
struct LeaguePlayer {
    std::shared_ptr<Player> player;
    int leaderBoardId = 0;
    double leagueEarnings = 0;
    /** The zone, one of three: rises, stays or falls. */
    bool leagueIsGreen = false, leagueIsBlue = false, leagueIsRed = false;
    double leagueRewardGold = 0;
    /** -1 earns none. */
    int leagueMedalLevel = -1;
};

/** What one of our last games won for the league, and against whom. */
struct LeagueWinning {
    std::shared_ptr<Player> player;
    double winningAmount = 0;
    /** A rematch against the same player, shown without its winnings. */
    bool winningIsReplay = false;
};

/** A row of the day's players with the most games. Nobody holds the place yet if there is no player. */
struct DailyTopPlayer {
    std::shared_ptr<Player> player;
    int leaderBoardId = 0;
    int dailyTopGameAmount = 0;
    bool dailyTopBoxedReward = false;
    int dailyTopGoldReward = 0, dailyTopExpReward = 0;
};
