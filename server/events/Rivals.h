#pragma once
#include <vector>

#include "server/players/Player.h"

namespace server {

class World;

/** The results of computer players in contests such as the league. The results are computed from the time and
 * from random numbers that are always the same for the same period. Therefore, they needn't be stored. */
class Rivals {
public:
    explicit Rivals(World& world) : world(world) {}

    struct Rival {
        Player* player;
        /** The player's result in this period, from 0 (nothing) to 1 (the best possible result). */
        double share;
    };
    /** Returns at most `count` computer players. The same period and group always give the
     * same players and results. */
    std::vector<Rival> of(double period, int group, std::size_t count) const;

private:
    World& world;
};

}  // namespace server
