#pragma once
#include <deque>
#include <string_view>

#include "server/Edition.h"
#include "server/players/Player.h"

namespace server {

/** All accounts of an edition. They live in memory only and as long as the server. */
class Players {
public:
    explicit Players(Edition edition) : edition(edition) {}

    Player& add(std::string name, double now);
    Player* find(int index);
    /** By one of the texts that only one account can have; an empty text finds nobody. */
    Player* findBy(std::string Player::*key, std::string_view value);

    auto begin() { return all.begin(); }
    auto end() { return all.end(); }
    auto begin() const { return all.begin(); }
    auto end() const { return all.end(); }

private:
    Edition edition;
    std::deque<Player> all;
};

}  // namespace server
