#include "server/World.h"

#include <algorithm>

#include "server/players/PlayerRecords.h"
#include "server/saloons/Saloon.h"
#include "server/saloons/Table.h"

namespace server {

World::World(Wire& wire, unsigned seed, const std::filesystem::path& file)
    : wire(wire),
      random(seed),
      settings(wire.edition, wire.clock.isStepped()),
      store(file, wire.news),
      players(wire.edition, store),
      friends(*this),
      blocks(*this),
      abilities(*this),
      accounts(*this),
      clubs(*this),
      privateTalk(*this),
      lobby(*this),
      saloons(*this),
      tables(*this),
      events(*this),
      rounds(*this),
      stakes(*this),
      preparation(*this),
      tableTalk(*this),
      invitations(*this),
      house(*this),
      quickGames(*this),
      login(*this),
      emailChecks(*this) {
    store.keepOne("clock", *this).key("moved_by", &World::clockMovedBy);
    store.load();
    // A wall clock is moved forward by the time that commands have skipped in earlier runs. A stepped clock
    // is set by its owner.
    if (!wire.clock.isStepped()) wire.clock.advance(clockMovedBy);
    players.settle();
    events.league.settle();
    stakes.giveBack();
    house.settle();
    friends.settle();
    clubs.settle();
    if (store.hasFile()) saveSoon();
}

World::~World() {
    stakes.endGames();
    store.save();
}

void World::saveSoon() {
    constexpr double savesEvery = 1'000;
    saving = wire.timers.after(savesEvery, [this] {
        store.save();
        saveSoon();
    });
}

void World::clockMoved(double milliseconds) {
    clockMovedBy += milliseconds;
    events.timeMoved();
}

bool World::isDeserted() {
    const auto isAwaited = [](const auto& table) {
        return table->game && std::ranges::any_of(table->seats, &Table::Seat::mayReturn);
    };
    return std::ranges::none_of(players, [](const Player& player) { return player.session != nullptr; }) &&
           std::ranges::none_of(
               saloons, [&](const Saloon& saloon) { return std::ranges::any_of(saloon.tables, isAwaited); });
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

bool World::buy(Player& player, double price) {
    if (player.gold < price) return false;
    pay(player, -price);
    return true;
}

void World::linkChanged(const Player& player, Link state) {
    if (state == Link::back) privateTalk.linkBack(player);
    if (!player.table) return;
    player.table->tell(
        Message{tells::linkState}.byte(player.table->seatOf(player)).byte(static_cast<int>(state)), &player);
}

void World::leavesForGood(Player& player) {
    player.session = nullptr;
    privateTalk.loginEnded(player);
    friends.tellOnline(player, false);
    clubs.tellOnline(player);
    quickGames.forget(player);
    events.tournaments.forget(player);
    tables.leave(player, Tables::Departure::linkLost);
    saloons.leave(player);
    lobby.countsChanged();
}

}  // namespace server
