#pragma once
#include <string>
#include <vector>

namespace server {

class World;

/** What players have paid for games and tournaments that still run. They have it back when the server ends
 * before those: at once, or after a crash at the next start. */
class Stakes {
public:
    explicit Stakes(World& world);

    /** Of the games that a crash ended. */
    void giveBack();
    /** Ends all games and tournaments, as nobody will be there to finish them. */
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
