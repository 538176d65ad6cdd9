#pragma once
#include <string>
#include <vector>

namespace server {

class World;

/** The gold that players have paid for games and tournaments that are still running. If the server ends
 * before the game, the players get the gold back. After a crash, they get it at the next start. */
class Stakes {
public:
    explicit Stakes(World& world);

    /** Pays back the stakes that were saved before a crash. */
    void giveBack();
    /** Called before the server ends. Ends all games and tournaments, and pays back the stakes. */
    void endGames();

private:
    struct Stake {
        std::string account;
        double gold = 0;
    };
    std::vector<Stake> atRisk() const;

    World& world;
    std::vector<Stake> owed;
};

}  // namespace server
