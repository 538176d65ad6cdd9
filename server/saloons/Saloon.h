#pragma once
#include <memory>
#include <string>
#include <vector>

#include "server/Timers.h"
#include "server/links/Message.h"

namespace server {

struct Player;
class Table;

/** A saloon: tables with similar stakes, and all players who are there. */
struct Saloon {
    enum class Kind {
        classic,
        pot,
        /** The saloon for quick games, which isn't in the list of saloons. */
        quick,
        /** A private saloon, which isn't in the list. Players need its code to enter. */
        byCode
    };

    Saloon();
    ~Saloon();
    Saloon(const Saloon&) = delete;
    Saloon& operator=(const Saloon&) = delete;

    /** Sends a packet to everybody in the saloon, except to the player `except`. */
    void tell(const Message& message, const Player* except = nullptr) const;
    Table* findTable(int tableId) const;

    int id = 0;
    std::string name;
    std::string englishName;
    Kind kind = Kind::classic;
    std::string code;  // only for private saloons
    int gold = 0;      // that a player must have to enter
    int room = 100;
    int highestStake = 0;
    int stakeSteps = 10;

    std::vector<Player*> players;
    std::vector<std::unique_ptr<Table>> tables;
    Timer closing;  // closes a private saloon some time after the last player has left
};

}  // namespace server
