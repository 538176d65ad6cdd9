#pragma once
#include <string>
#include <vector>

#include "server/events/Event.h"
#include "server/events/Rivals.h"

namespace server {

/** Whoever completes the most games of a day wins something. */
class DailyTop : public Event {
public:
    explicit DailyTop(World& world);

    void welcome(Player&) override { endDay(); }
    void timeMoved(Player& player) override;
    void gamePlayed(Player& player, bool won, int gold) override;
    void forget(const Player& player) override;

private:
    struct Games {
        std::string owner;
        double day = 0;
        int count = 0;
    };
    struct Winner {
        int place = 0;
        std::string owner;
        int games = 0;
    };
    struct Row {
        Player* player;
        int games;
    };

    /** Only in the games whose clients show it, while its option is on. */
    bool isPlayed() const;
    double today() const;
    std::vector<Row> rankingOf(double day, double shareOfDay) const;
    /** Yesterday's winners get their prizes. */
    void endDay();
    void tell(const Player& player);

    World& world;
    Rivals rivals;
    std::vector<Games> games;
    std::vector<Winner> winners;
};

}  // namespace server
