#include "server/saloons/Preparation.h"

#include <algorithm>
#include <cmath>

#include "server/World.h"

namespace server {

namespace {

constexpr double houseIsReadyAfter = 1'000;
constexpr double quickGameIn = 5'000;

/** True if all players are there, and the game begins as soon as they are ready. */
bool isAwaitingPlayers(const Table& table) {
    return !table.game && !table.starting.isRunning() && table.taken() == table.rules.needed;
}

bool areAllReady(const Table& table) {
    return std::ranges::count_if(table.seats, &Table::Seat::isReady) == table.rules.needed;
}

/** The player's table, or null if the player isn't its host or if a game is running. */
Table* hostedBy(const Player& player) {
    auto* table = player.table;
    return table && !table->game && table->host == table->seatOf(player) ? table : nullptr;
}

}  // namespace

Preparation::Preparation(World& world) : world(world) {
    if (world.wire.edition != Edition::pisti) return;
    auto& requests = world.requests;
    requests.serve(asks::beReady, [this](Player& player, const Fields& wish) {
        auto* table = player.table;
        if (table && table->id == wish.number("table") && isAwaitingPlayers(*table))
            becomeReady(*table, table->seatOf(player));
    });
    requests.serve(asks::kick,
                   [this](Player& player, const Fields& wish) { kick(player, wish.number("player")); });
    requests.serve(asks::changeRules,
                   [this](Player& player, const Fields& wish) { changeRules(player, wish); });
}

void Preparation::seatsChanged(Table& table) {
    if (table.taken() < table.rules.needed) {
        table.starting.cancel();
        for (auto& seat : table.seats) seat.isReady = false;
    } else if (table.saloon.kind == Saloon::Kind::quick && table.gamesPlayed == 0) {
        startByItself(table);
    } else {
        awaitHouse(table);
    }
}

void Preparation::startByItself(Table& table) {
    if (table.starting.isRunning()) return;
    table.starting = world.wire.timers.after(quickGameIn, [this, &table] {
        for (auto& seat : table.seats) seat.isReady = !seat.isFree();
        world.rounds.start(table);
    });
    world.rounds.tellStatus(table);
}

void Preparation::linkBack(const Player& player) {
    auto& table = *player.table;
    const auto seconds = static_cast<int>(std::lround(table.starting.timeLeft() / 1'000));
    if (table.starting.isRunning()) return player.tell(Message{tells::quickGameStarts}.byte(seconds));
    if (isAwaitingPlayers(table) && areAllReady(table)) world.rounds.start(table);
}

void Preparation::becomeReady(Table& table, int seat) {
    table.seats[static_cast<std::size_t>(seat)].isReady = true;
    world.rounds.tellStatus(table);
    if (areAllReady(table)) {
        world.rounds.start(table);
    } else {
        awaitHouse(table);
    }
}

void Preparation::awaitHouse(Table& table) {
    if (!table.hasPerson() || table.isOutOfGames()) return;
    const double delay = world.house.pace > 0 ? houseIsReadyAfter : 0;
    table.ready = world.wire.timers.after(delay, [this, &table] {
        for (int seat = 0; isAwaitingPlayers(table) && seat < table.rules.seats; ++seat) {
            const auto& place = table.seats[static_cast<std::size_t>(seat)];
            if (place.player && place.player->isHouse && !place.isReady) return becomeReady(table, seat);
        }
    });
}

void Preparation::kick(const Player& host, int playerIndex) {
    auto* table = hostedBy(host);
    auto* guest = world.players.find(playerIndex);
    if (!table || !guest || guest == &host || guest->table != table) return;
    table->kicked.insert(playerIndex);
    world.tables.leave(*guest, Tables::Departure::kicked);
    table->expected = {world.wire.clock.now()};
}

void Preparation::changeRules(const Player& host, const Fields& wish) {
    const int end = wish.number("end");
    const int seconds = wish.number("seconds");
    if (!isPistiChoice(end) || !isPistiChoice(seconds)) throw BadPacket("wants rules that nobody can choose");
    auto* table = hostedBy(host);
    if (!table) return;
    auto& rules = table->rules;
    const auto chosen = [&rules] { return std::array{rules.end, rules.seconds, rules.chat}; };
    const auto before = chosen();
    rules.end = end;
    rules.seconds = seconds;
    rules.chat = wish.number("chat");
    table->saloon.tell(Message{tells::rulesChanged}
                           .int32(table->id)
                           .byte(rules.chat)
                           .byte(rules.end)
                           .byte(rules.seconds)
                           .byte(rules.team));
    if (chosen() == before) return;
    // The players were ready for a game with the old rules, so they must confirm again.
    for (auto& seat : table->seats) seat.isReady = false;
    world.rounds.tellStatus(*table);
    if (isAwaitingPlayers(*table)) awaitHouse(*table);
}

}  // namespace server
