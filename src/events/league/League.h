#pragma once
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/drawing/Color.h"
#include "model/ListedPlayers.h"

/** A table of the weekly league. Its players are in the same league and compete for a week. */
struct LeagueTable {
    /** The gold for the first place in each of the six leagues. */
    std::array<int, 6> topRewards{};
    int level = 0;
    /** A player who wins this amount of gold rises to the next league at once. If it is 0 or less, nobody can
     * rise before the end of the week. */
    double instantLevelWinningsAmount = -1;
    // The number of players who rise, the number of players below them who stay, and the number of players
    // who earn a medal
    int greenRowAmount = 0, blueRowAmount = 0, medalEarnersAmount = 0;
    std::array<int, 3> rankRewards{};
    int rankGreenZoneReward = 0, rankBlueZoneReward = 0;
    /** Sorted by place, beginning with the first. */
    std::vector<std::shared_ptr<LeaguePlayer>> players;

    /** Calculates the place, zone, reward and medal of each player from the order of `players`. */
    void rank();
};

/** How the week ended for us. */
struct LeagueResult {
    /** Whether we rose before the end of the week, by winning `instantWinningsRequired` gold. */
    bool isInstant = false;
    int instantWinningsRequired = 0;
    /** Our place in the table, from 0. */
    int position = -1;
    int gold = -1;
    double winnings = -1;
    /** Above 0 if we rose to a higher league, below 0 if we fell, and 0 if we stayed. */
    int leagueChange = -1;
    int level = -1;
    /** The league whose medal we got, or -1 if we got none. */
    int receivedMedalLevel = -1;
};

/** The data about the weekly league that the server sent last. The league's panels show it. */
class League {
public:
    // The colours of the three zones of a table: players rise, stay or fall at the end of the week
    static constexpr engine::Color colorGreen = 0x65D755, colorBlue = 0x6C8EFF, colorRed = 0xFF0000;

    using Winnings = std::vector<std::shared_ptr<LeagueWinning>>;

    /** The table that the server sent last. After a new week has begun, the old table stays here until the
     * new one arrives. */
    static inline LeagueTable table;
    /** Our league, or -1 until the server has sent the table of this week. */
    static inline int currentLevel = -1;
    /** Our place, from 0, in the last table that contained us. -1 if there is none. */
    static inline int currentRank = -1;
    static inline double endTimeMillis = -1;
    static inline LeagueResult lastResult;
    /** The winnings of our last games. Empty until the server has answered for the first time. */
    static inline std::optional<Winnings> winnings;

    // requestLeague() and requestWinnings() each send their request at most once in three seconds.
    static void requestLeague();
    static void requestWinnings();

    /** Forgets our league and the end of the week, which are out of date after a new week has begun. */
    static void forgetWeek() { currentLevel = -1, endTimeMillis = -1; }
    static void newLogin() { forgetWeek(), winnings.reset(); }
    /** Removes all data about the league, because another account has signed in on this device. */
    static void forgetPlayer();

    /** The rest of the week as text: "4 days 3 h", or "98 : 59 : 59" in the last 99 hours. */
    static std::string getTimeText(double millisLeft);
    /** An amount of gold as text. From nine billion on it is shortened to millions. */
    static std::string getGoldText(double gold);

private:
    static inline double lastLeagueRequestMillis = 0, lastWinningsRequestMillis = 0;
};
