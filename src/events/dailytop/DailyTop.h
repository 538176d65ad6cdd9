#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "model/ListedPlayers.h"

/** What a place among the day's players with the most games wins. */
struct DailyTopPrize {
    /** In a blue chest, or as plain gold. */
    bool isBoxed = false;
    /** 0 is no prize. */
    int gold = 0;
    int experience = 0;
};

/** The competition for the most games of the day, as the server last told it. */
class DailyTop {
public:
    using Players = std::vector<std::shared_ptr<DailyTopPlayer>>;

    // None before the first answer
    /** Today's ranking. */
    static inline std::optional<Players> topPlayers;
    static inline std::optional<std::vector<DailyTopPrize>> rewards;
    /** Who won something yesterday. */
    static inline std::optional<Players> rewardedPlayers;

    /** At most every twenty seconds. */
    static void request();
    /** Today's ranking with its prizes. The first three places are there also while nobody holds them. */
    static Players ranking();
    /** What we won yesterday, or nothing. */
    static std::shared_ptr<DailyTopPlayer> ourPrize();
    /** An amount of gold; from ten million on it is told in millions. */
    static std::string getGoldText(double gold);

private:
    static inline double lastMidnightRefreshRequestTime = 0;
};
