#pragma once
#include "server/events/Event.h"

namespace server {

class Message;
class World;

/** Experience makes players rise, and each new level has a reward. Pişti knows no levels. */
class Levels : public Event {
public:
    explicit Levels(World& world);

    void gamePlayed(Player& player, bool won, int gold) override;
    void gain(Player& player, int experience);
    /** To the beginning of that level, without its reward. */
    void put(Player& player, int level);

private:
    static int goldFor(int level);
    static void tell(const Player& player);
    void tellRoad(const Player& player) const;

    World& world;
};

}  // namespace server
