#pragma once
#include <array>

#include "server/events/DailyTop.h"
#include "server/events/League.h"
#include "server/events/Levels.h"
#include "server/events/LoginCalendar.h"
#include "server/events/Quests.h"
#include "server/events/Richest.h"
#include "server/events/Tournaments.h"
#include "server/events/TreasureChests.h"

namespace server {

/** Everything that gives players a reason to return. After a login, the events are called in the order of
 * all(). To add an event, derive a class from Event, make it a member here, and add it to all(). */
class Events {
public:
    explicit Events(World& world);

    void welcome(Player& player);
    /** Called at midnight and when the clock was changed. */
    void timeMoved();
    void gamePlayed(Player& player, bool won, int gold);
    /** Called once for each finished game, before its players are paid. */
    void gameFinished(Table& table, const GameRounds::Outcome& outcome);
    void forget(const Player& player);

    Levels levels;
    Quests quests;
    TreasureChests chests;
    LoginCalendar calendar;
    League league;
    DailyTop dailyTop;
    Tournaments tournaments;
    Richest richest;

private:
    /** Starts the timer that calls timeMoved() at the next midnight. */
    void waitForMidnight();
    std::array<Event*, 7> all() {
        return {&levels, &quests, &chests, &calendar, &league, &dailyTop, &tournaments};
    }

    World& world;
    Timer midnight;
};

}  // namespace server
