#pragma once
#include <algorithm>

#include "server/Server.h"

/** Reports to the league that `player` has won this amount of gold in a game against a computer player. */
inline void winsInTheLeague(server::World& world, server::Player& player, int gold) {
    server::Saloon saloon;
    server::Table table(1, saloon, {});
    table.seats[0].player = &player;
    table.seats[1].player = &*std::ranges::find_if(world.players, &server::Player::isHouse);
    world.events.league.gameFinished(table, {.won = {true}, .gold = {gold}});
}
