#pragma once
#include "server/events/Event.h"

namespace server {

class World;

/** Gold for the games of a day, and once a day for being here. */
class Quests : public Event {
public:
    explicit Quests(World& world);

    void welcome(Player& player) override { tell(player); }
    void timeMoved(Player& player) override { tell(player); }
    void gamePlayed(Player& player, bool won, int gold) override;

private:
    void collect(Player& player, int quest);
    void tell(Player& player) const;
    /** Games and collected quests of yesterday count no longer. */
    void beginDay(Player& player) const;
    int gamesFor(int quest) const;
    int goldOf(int quest) const;

    World& world;
};

}  // namespace server
