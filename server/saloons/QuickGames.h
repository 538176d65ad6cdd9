#pragma once
#include <array>
#include <optional>
#include <vector>

#include "server/Timers.h"
#include "server/links/Fields.h"
#include "server/links/Message.h"
#include "server/saloons/Table.h"

namespace server {

class World;

/** The stakes of quick games, unless options change them. No table has a lower stake than the first one. */
inline constexpr std::array usualStakes{1'000, 5'000, 25'000, 125'000};

/** Finds a game for players who want to play at once. They play with other people who search for the same
 * game, or else with computer players. */
class QuickGames {
public:
    explicit QuickGames(World& world);

    /** Ends the player's search. Returns true if the player was searching. */
    bool forget(const Player& player);
    /** Ends the player's search, because the player sits at a table now. */
    void satDown(const Player& player);

private:
    struct Search {
        Player* player;
        TableRules rules;
        bool withHouse;
        Timer timeUp{};
    };

    void search(Player& player, const Fields& wish);
    void tellOver(const Player& player) const;
    /** Rules with the lowest stake that the player has chosen and can pay. In the client, all stakes are
     * chosen at first. If the highest one were used, a new player would lose all gold within two games. */
    std::optional<TableRules> stakedRules(const Player& player, const Fields& wish) const;
    void tellSearchers() const;
    Message searchers() const;
    void waitForOthers(Search& search);
    void match(Player& first);
    void seat(const std::vector<Player*>& players, TableRules rules);

    World& world;
    std::vector<Search> searches;
};

}  // namespace server
