#pragma once
#include "server/events/Event.h"

namespace server {

class Message;
class World;

/** Players gain experience with every game and rise to higher levels. Each new level has a
 * reward. Pişti has no levels. */
class Levels : public Event {
public:
    explicit Levels(World& world);

    void gamePlayed(Player& player, bool won, int gold) override;
    void gain(Player& player, int experience);
    /** Puts the player at the beginning of this level, without giving them its reward. */
    void put(Player& player, int level);

private:
    static int goldFor(int level);
    static void tell(const Player& player);
    void tellRoad(const Player& player) const;

    World& world;
};

}  // namespace server
