#pragma once
#include "server/links/Fields.h"

namespace server {

struct Player;
class Table;
class World;

/** What happens at a table of Pişti before its game, which begins when every player has said that they are
 * ready. The host may change the rules or send somebody away until then. */
class Preparation {
public:
    explicit Preparation(World& world);

    void seatsChanged(Table& table);
    void linkBack(const Player& player);

private:
    void becomeReady(Table& table, int seat);
    void kick(const Player& host, int playerIndex);
    void changeRules(const Player& host, const Fields& wish);
    void startByItself(Table& table);
    /** House players say so one after the other. */
    void awaitHouse(Table& table);

    World& world;
};

}  // namespace server
