#pragma once
#include "server/Timers.h"
#include "server/links/Message.h"

namespace server {

struct Player;
class World;

/** What is on offer before anybody enters a saloon: the saloons, free gold, the day's quests; and personal
 * switches. */
class Lobby {
public:
    explicit Lobby(World& world);

    Message saloonList() const;
    /** Everybody in the lobby hears of it soon, and not at every single step. */
    void countsChanged();
    /** Today's games and quests, and the chest that is being opened. */
    void tellDay(const Player& player) const;
    void tellQuests(const Player& player) const;

private:
    Message userCounts() const;
    int online() const;
    void tellFreeGold(const Player& player) const;
    void claimFreeGold(Player& player);

    World& world;
    Timer counting;
};

}  // namespace server
