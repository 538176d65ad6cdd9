#pragma once
#include <memory>
#include <string>
#include <vector>

#include "server/Timers.h"
#include "server/links/Message.h"

namespace server {

struct Player;
class Table;

/** A room of tables with a level of stakes, and everybody in it. */
struct Saloon {
    enum class Kind {
        classic,
        pot,
        /** Of quick games; no list has it. */
        quick,
        /** Private: no list has it, and its code lets people in. */
        byCode
    };

    Saloon();
    ~Saloon();
    Saloon(const Saloon&) = delete;
    Saloon& operator=(const Saloon&) = delete;

    /** To everybody in it, but for one if need be. */
    void tell(const Message& message, const Player* except = nullptr) const;
    Table* findTable(int tableId) const;

    int id = 0;
    std::string name;
    std::string englishName;
    Kind kind = Kind::classic;
    std::string code;  // only of a private one
    int gold = 0;      // that one must have to enter
    int room = 100;
    int highestStake = 0;
    int stakeSteps = 10;

    std::vector<Player*> players;
    std::vector<std::unique_ptr<Table>> tables;
    Timer closing;  // of a private one, since the last player left
};

}  // namespace server
