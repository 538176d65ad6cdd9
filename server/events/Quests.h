#pragma once
#include "server/events/Event.h"

namespace server {

class World;

/** Daily quests. Players get gold for completing a number of games in a day, and
 * once a day for signing in. */
class Quests : public Event {
public:
    explicit Quests(World& world);

    void welcome(Player& player) override { tell(player); }
    void timeMoved(Player& player) override { tell(player); }
    void gamePlayed(Player& player, bool won, int gold) override;

private:
    void collect(Player& player, int quest);
    void tell(Player& player) const;
    /** If a new day has begun, resets the player's games and collected quests. */
    void beginDay(Player& player) const;
    int gamesFor(int quest) const;
    int goldOf(int quest) const;

    World& world;
};

}  // namespace server
