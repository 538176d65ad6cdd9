#pragma once
#include "server/links/Fields.h"

namespace server {

struct Player;
class Table;
class World;

/** The time before a game of Pişti. The game begins when all players have confirmed that they are ready.
 * Until then, the host can change the rules or remove a player. */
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
    /** Lets the computer players confirm one after the other that they are ready. */
    void awaitHouse(Table& table);

    World& world;
};

}  // namespace server
