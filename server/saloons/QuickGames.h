#pragma once
#include <vector>

#include "server/Timers.h"
#include "server/links/Fields.h"
#include "server/links/Message.h"

namespace server {

struct Player;
class World;

/** Finds a game for whoever wants one at once: with others who play for the same gold, else with the house.
 */
class QuickGames {
public:
    explicit QuickGames(World& world);

    void forget(const Player& player);

private:
    struct Search {
        Player* player;
        int stake;
        bool withHouse;
    };

    void search(Player& player, const Fields& wish);
    void tellOver(const Player& player) const;
    void tellSearchers() const;
    Message searchers() const;
    void match();
    void seat(const std::vector<Player*>& players, int stake);

    World& world;
    std::vector<Search> searches;
    Timer matching;
};

}  // namespace server
