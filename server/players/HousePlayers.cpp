#include "server/players/HousePlayers.h"

#include <algorithm>
#include <array>

#include "server/World.h"

namespace server {

namespace {

constexpr int perSaloon = 8;
constexpr int tablesPerSaloon = 2;
constexpr double sitsDownAfter = 2'000;
constexpr double wandersEvery = 4'000;
constexpr int usualStake = 1'000;

// Women and men by turns, so that a face fits its name.
constexpr std::array names{
    "Ayşe",  "Mehmet", "Elif",  "Can",    "Zeynep", "Emre",  "Selin", "Deniz",  "Derya", "Kerem",
    "Ece",   "Murat",  "Leyla", "Ozan",   "Nil",    "Baran", "Sevgi", "Hakan",  "İrem",  "Tolga",
    "Pınar", "Kaan",   "Gül",   "Yusuf",  "Defne",  "Onur",  "Melis", "Serkan", "Esra",  "Barış",
    "Ceren", "Umut",   "Şule",  "Volkan", "Nehir",  "Arda",  "Aslı",  "Cem",    "Buse",  "Levent",
};
// The first woman's is left out: every newcomer has it.
constexpr std::array portraitsOfWomen{3, 5, 7, 9, 11};
constexpr std::array portraitsOfMen{2, 4, 6, 8, 10, 12};

TableRules usualRules(Edition edition, const Saloon& saloon) {
    TableRules rules;
    const bool isForTwo = edition == Edition::gin;
    rules.seats = rules.needed = isForTwo ? 2 : 4;
    if (edition != Edition::pisti) rules.stake = std::max(usualStake, saloon.gold);
    return rules;
}

bool isLeftToTheHouse(const Table& table) { return !table.game && table.taken() > 0 && !table.hasPerson(); }

int houseTables(const Saloon& saloon) {
    return static_cast<int>(
        std::ranges::count_if(saloon.tables, [](const auto& table) { return isLeftToTheHouse(*table); }));
}

int housePlayersAt(const Table& table) {
    return static_cast<int>(std::ranges::count_if(
        table.seats, [](const Table::Seat& seat) { return seat.player && seat.player->isHouse; }));
}

int freeSeat(const Table& table) {
    const auto free =
        std::ranges::find_if(table.seats, [](const Table::Seat& seat) { return seat.isFree(); });
    return static_cast<int>(free - table.seats.begin());
}

}  // namespace

HousePlayers::HousePlayers(World& world) : world(world) {}

void HousePlayers::settle() {
    for (auto& saloon : world.saloons) {
        if (saloon.kind == Saloon::Kind::quick) continue;
        for (int count = 0; count < perSaloon; ++count) newPlayer(saloon);
        for (int count = 0; count < tablesPerSaloon; ++count) openTable(saloon);
        for (auto& table : saloon.tables) {
            while (table->taken() < table->rules.needed - 1) {
                world.tables.sit(idlePlayer(saloon), *table, freeSeat(*table));
            }
        }
    }
}

Player& HousePlayers::newPlayer(Saloon& saloon) {
    const auto number = static_cast<std::size_t>(known++);
    auto name = std::string(names[number % names.size()]);
    if (number >= names.size()) name += " " + std::to_string(number / names.size() + 1);
    auto& player = world.players.add(std::move(name), world.wire.clock.now());
    player.isHouse = true;
    player.avatar = number % 2 == 0 ? portraitsOfWomen[number / 2 % portraitsOfWomen.size()]
                                    : portraitsOfMen[number / 2 % portraitsOfMen.size()];
    player.level = 1 + world.random.below(30);
    player.wins = player.level * (3 + world.random.below(10));
    player.losses = player.level * (5 + world.random.below(10));
    player.gold = 10'000 + 5 * saloon.gold + 500 * world.random.below(200);
    player.highestGold = player.gold;
    world.saloons.join(player, saloon);
    return player;
}

Player& HousePlayers::idlePlayer(Saloon& saloon) {
    const auto idle = std::ranges::find_if(
        saloon.players, [](const Player* player) { return player->isHouse && !player->table; });
    return idle == saloon.players.end() ? newPlayer(saloon) : **idle;
}

void HousePlayers::openTable(Saloon& saloon) {
    world.tables.open(idlePlayer(saloon), usualRules(world.wire.edition, saloon));
}

void HousePlayers::keepCompany(Table& table) {
    if (table.game || table.company.isRunning()) return;
    const double delay = pace > 0 ? sitsDownAfter : 0;
    if (table.hasPerson()) {
        if (table.taken() >= table.rules.needed || housePlayersAt(table) >= allowed) return;
        table.company = world.wire.timers.after(delay, [this, &table] { joinPeople(table); });
    } else if (isLeftToTheHouse(table) && houseTables(table.saloon) > tablesPerSaloon) {
        table.company = world.wire.timers.after(delay, [this, &table] { getUp(table); });
    }
}

void HousePlayers::joinPeople(Table& table) {
    const bool isWanted = !table.game && table.hasPerson() && table.taken() < table.rules.needed;
    if (!isWanted || housePlayersAt(table) >= allowed) return;
    world.tables.sit(idlePlayer(table.saloon), table, freeSeat(table));
}

void HousePlayers::fill(Table& table) {
    while (table.taken() < table.rules.needed && housePlayersAt(table) < allowed)
        world.tables.sit(idlePlayer(table.saloon), table, freeSeat(table));
}

void HousePlayers::getUp(Table& table) {
    if (!isLeftToTheHouse(table)) return;
    auto& player = *table.seats[static_cast<std::size_t>(table.after(table.host))].player;
    auto& saloon = table.saloon;
    world.tables.leave(player, Tables::Departure::wish);
    const auto present =
        std::ranges::count_if(saloon.players, [](const Player* other) { return other->isHouse; });
    if (present > perSaloon) world.saloons.leave(player);
}

void HousePlayers::startWandering() {
    wandering = world.wire.timers.after(wandersEvery, [this] {
        for (auto& saloon : world.saloons) {
            if (saloon.kind != Saloon::Kind::quick) wander(saloon);
        }
        startWandering();
    });
}

void HousePlayers::wander(Saloon& saloon) {
    if (houseTables(saloon) < tablesPerSaloon) return openTable(saloon);
    const auto chosen = static_cast<std::size_t>(world.random.below(static_cast<int>(saloon.tables.size())));
    auto& table = *saloon.tables[chosen];
    if (!isLeftToTheHouse(table)) return;
    // One seat always stays free for a person, who can then play at once.
    const bool hasRoom = table.taken() < table.rules.needed - 1;
    if (world.random.below(3) == 0) {
        getUp(table);
    } else if (hasRoom) {
        world.tables.sit(idlePlayer(saloon), table, freeSeat(table));
    }
}

}  // namespace server
