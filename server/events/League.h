#pragma once
#include <optional>
#include <string>
#include <vector>

#include "server/events/Event.h"
#include "server/events/Rivals.h"
#include "server/games/GameRounds.h"

namespace server {

/** The weekly league. Each player competes in a table of twenty, most of whom are computer players. At the
 * end of the week, the first players rise to a higher league, and the last ones fall to a lower one. */
class League : public Event {
public:
    explicit League(World& world);

    /** Called after the stored data is loaded. Corrects players below the lowest league, which older files
     * may contain, and weeks that are in the future. */
    void settle();

    void welcome(Player& player) override;
    void timeMoved(Player& player) override;
    void forget(const Player& player) override;
    /** Adds the winnings of the players to their results of this week. Unless an option changes this,
     * winnings against the same opponent are added only once a week. */
    void gameFinished(const Table& table, const GameRounds::Outcome& outcome);

    /** The milliseconds until the end of the week. */
    double leftOfWeek() const;

private:
    struct Standing {
        std::string owner;
        double week = 0;
        double winnings = 0;
        /** Whether the player has already risen during the week. In this case, they don't fall at its end. */
        bool hasRisen = false;
    };
    /** The result of a player's week. It is kept until the player has received it. */
    struct Result {
        std::string owner;
        bool isInstant = false;
        double needed = 0;
        int place = 0;
        double gold = 0;
        double winnings = 0;
        int change = 0;
        int tier = 0;
        int medal = -1;
    };
    struct Game {
        double number = 0;
        std::string owner;
        std::string opponent;
        double week = 0;
        double winnings = 0;
        bool isRematch = false;
    };
    struct Row {
        const Player* player;
        double winnings;
    };

    bool isPlayed() const;
    double thisWeek() const;
    Standing& standingOf(const Player& player);
    /** The rows of a league's table, sorted by winnings. The first place is the first element. */
    std::vector<Row> tableOf(int tier, double week, double shareOfWeek) const;
    void endWeeks();
    void waitForEnd();
    void count(Player& player, const Player& opponent, double winnings);
    void riseAtOnce(Player& player, Standing& standing);
    void apply(Player& player, const Result& result);
    void tellResult(const Player& player);
    void tellTable(Player& player);
    void tellGames(const Player& player) const;

    World& world;
    Rivals rivals;
    std::vector<Standing> standings;
    std::vector<Result> results;
    std::vector<Game> games;
    Timer ending;
};

}  // namespace server
