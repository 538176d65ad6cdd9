// Records for the rows of different lists of players. Each record points to the player and copies nothing, so
// that the player's picture is loaded only once.
#pragma once
#include <memory>

#include "model/Player.h"

/** A row of a ranking of players: by gold, by season points or by season games. */
struct RankedPlayer {
    std::shared_ptr<Player> player;
    /** The place in the ranking. The first place is 0. */
    int leaderBoardId = 0;
    /** True if our own row is shown although we aren't in the list. The place is then
     * shown with a plus: "100+". */
    bool leaderBoardIdShouldUsePlusLetter = false;
    int seasonPoint = 0, seasonGameAmount = 0;
};

struct ClubMember {
    std::shared_ptr<Player> player;
    /** The place among the club's members, who are sorted by level. The first place is 0. */
    int memberId = 0;
    int seasonPoint = 0;
};

/** A player who has applied to join our club. */
struct ClubApplication {
    std::shared_ptr<Player> player;
    /** The index of the application in the server's list. */
    int memberId = 0;
    /** When the player applied, in milliseconds by the server's clock. */
    double applicationTime = 0;
};

/** A row of this week's league table. The player's place determines the zone, the reward and the medal. */
struct LeaguePlayer {
    std::shared_ptr<Player> player;
    int leaderBoardId = 0;
    double leagueEarnings = 0;
    /** The zone of the player's place. At the end of the week, players in the green zone rise to a higher
     * league, those in the blue zone stay, and those in the red zone fall. */
    bool leagueIsGreen = false, leagueIsBlue = false, leagueIsRed = false;
    double leagueRewardGold = 0;
    /** The level of the medal that the player earns, or -1 for no medal. */
    int leagueMedalLevel = -1;
};

/** One of our latest games in the league: our winnings and the opponent. */
struct LeagueWinning {
    std::shared_ptr<Player> player;
    double winningAmount = 0;
    /** True for a further game against the same player. The row then shows a note instead of the winnings. */
    bool winningIsReplay = false;
};

/** A row in today's ranking of the players with the most games. `player` is null if
 * nobody has this place yet. */
struct DailyTopPlayer {
    std::shared_ptr<Player> player;
    int leaderBoardId = 0;
    int dailyTopGameAmount = 0;
    bool dailyTopBoxedReward = false;
    int dailyTopGoldReward = 0, dailyTopExpReward = 0;
};
