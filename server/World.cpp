#include "server/World.h"

#include <algorithm>

#include "server/players/PlayerRecords.h"
#include "server/saloons/Saloon.h"
#include "server/saloons/Table.h"

namespace server {

World::World(Wire& wire, unsigned seed)
    : wire(wire),
      random(seed),
      settings(wire.edition, wire.clock.isStepped()),
      players(wire.edition),
      lobby(*this),
      saloons(*this),
      tables(*this),
      rounds(*this),
      tableTalk(*this),
      invitations(*this),
      house(*this),
      quickGames(*this),
      login(*this),
      emailChecks(*this) {
    house.settle();
}

void World::tellNewValues(const Player& player) const {
    const auto values = newValuesOf(player);
    player.tell(values);
    if (player.saloon) player.saloon->tell(values, &player);
}

void World::tellSettings() const {
    const auto list = settings.message();
    for (const auto& player : players) player.tell(list);
}

void World::pay(Player& player, double gold) {
    player.gold = std::max(0.0, player.gold + gold);
    player.highestGold = std::max(player.highestGold, player.gold);
    tellNewValues(player);
}

void World::linkChanged(const Player& player, Link state) const {
    if (!player.table) return;
    player.table->tell(Message{16}.byte(player.table->seatOf(player)).byte(static_cast<int>(state)), &player);
}

void World::leavesForGood(Player& player) {
    player.session = nullptr;
    quickGames.forget(player);
    tables.leave(player, Tables::Departure::linkLost);
    saloons.leave(player);
    lobby.countsChanged();
}

}  // namespace server
