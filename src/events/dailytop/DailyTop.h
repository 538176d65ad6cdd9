#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "model/ListedPlayers.h"

/** The prize for a place in the daily ranking, where players are sorted by their number of games. */
struct DailyTopPrize {
    /** Whether the prize is a blue chest that contains the gold. Otherwise it is plain gold. */
    bool isBoxed = false;
    /** The amount of gold; 0 if the place wins no prize. */
    int gold = 0;
    int experience = 0;
};

/** The competition for the most games of the day, with the data that the server sent last. */
class DailyTop {
public:
    using Players = std::vector<std::shared_ptr<DailyTopPlayer>>;

    // `topPlayers`, `rewards` and `rewardedPlayers` are empty until the server has sent them.
    /** The players of today's ranking, the best first. */
    static inline std::optional<Players> topPlayers;
    static inline std::optional<std::vector<DailyTopPrize>> rewards;
    /** The players who won a prize yesterday. */
    static inline std::optional<Players> rewardedPlayers;

    /** Asks the server for new data, at most once in twenty seconds. */
    static void request();
    /** Today's ranking with its prizes. If it has fewer than three players, free places are added. The result
     * is empty until the server has sent both the players and the prizes. */
    static Players ranking();
    /** The prize that we won yesterday, or null. */
    static std::shared_ptr<DailyTopPlayer> ourPrize();
    /** An amount of gold as text. From ten million on it is shortened, such as "12,3M". */
    static std::string getGoldText(double gold);

private:
    static inline double lastMidnightRefreshRequestTime = 0;
};
