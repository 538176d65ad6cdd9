#pragma once
#include <array>

#include "server/events/Levels.h"
#include "server/events/LoginCalendar.h"
#include "server/events/Quests.h"
#include "server/events/TreasureChests.h"

namespace server {

/**
 * Everything that brings players back, in the order in which a login hears of it. To add one: derive from
 * Event, make it a member here, and name it in all().
 */
class Events {
public:
    explicit Events(World& world);

    void welcome(Player& player);
    /** The clock jumped. */
    void timeMoved();
    void gamePlayed(Player& player, bool won, int gold);
    void forget(const Player& player);

    Levels levels;
    Quests quests;
    TreasureChests chests;
    LoginCalendar calendar;

private:
    std::array<Event*, 4> all() { return {&levels, &quests, &chests, &calendar}; }

    World& world;
};

}  // namespace server
