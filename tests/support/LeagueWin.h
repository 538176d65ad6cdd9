#pragma once
#include <algorithm>

#include "server/Server.h"

/** As if a game against somebody of the house had just ended with that much gold for us. */
inline void winsInTheLeague(server::World& world, server::Player& player, int gold) {
    server::Saloon saloon;
    server::Table table(1, saloon, {});
    table.seats[0].player = &player;
    table.seats[1].player = &*std::ranges::find_if(world.players, &server::Player::isHouse);
    world.events.league.gameFinished(table, {.won = {true}, .gold = {gold}});
}
