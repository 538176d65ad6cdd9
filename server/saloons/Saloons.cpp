#include "server/saloons/Saloons.h"

#include <algorithm>
#include <ranges>

#include "server/World.h"
#include "server/players/PlayerRecords.h"
#include "server/saloons/Table.h"
#include "server/saloons/TableRecords.h"

namespace server {

namespace {

constexpr int anyStake = 1'000'000;

enum Refusal { full = 2, alreadyInside = 3, tooPoor = 4 };

}  // namespace

Saloons::Saloons(World& world) : world(world) {
    const bool isPisti = world.wire.edition == Edition::pisti;
    add(1, "Salon 1", "Saloon 1", Saloon::Kind::classic, 0);
    add(2, "Salon 2", "Saloon 2", Saloon::Kind::classic, isPisti ? 1'250 : 5'000);
    add(3, "Salon 3", "Saloon 3", Saloon::Kind::classic, isPisti ? 2'500 : 25'000);
    if (world.wire.edition == Edition::okey) add(11, "Çanak", "Pot", Saloon::Kind::pot, 5'000);
    add(90, "Hızlı Oyun", "Quick Game", Saloon::Kind::quick, 0);

    world.requests.serve(
        30, [this](Player& player, const Fields& wish) { enter(player, wish.number("saloon")); });
    world.requests.serve(32, [this](Player& player, const Fields& wish) {
        // Asked once more when a quick game has already taken the player elsewhere.
        if (player.saloon && player.saloon->id == wish.number("saloon") && !player.table) leave(player);
    });
}

void Saloons::add(int id, const std::string& name, const std::string& englishName, Saloon::Kind kind,
                  int gold) {
    auto& saloon = all.emplace_back();
    saloon.id = id;
    saloon.name = name;
    saloon.englishName = englishName;
    saloon.kind = kind;
    saloon.gold = gold;
    saloon.highestStake = gold > 0 ? 2 * gold : anyStake;
}

std::vector<const Saloon*> Saloons::ofKind(Saloon::Kind kind) const {
    std::vector<const Saloon*> found;
    for (const auto& saloon : all) {
        if (saloon.kind == kind) found.push_back(&saloon);
    }
    return found;
}

Saloon* Saloons::find(int saloonId) {
    const auto found = std::ranges::find(all, saloonId, &Saloon::id);
    return found == all.end() ? nullptr : &*found;
}

void Saloons::enter(Player& player, int saloonId) {
    auto* saloon = find(saloonId);
    if (!saloon) throw BadPacket("names a saloon that does not exist");
    const auto refuse = [&](Refusal reason) { player.tell(Message{34}.byte(reason)); };
    if (player.saloon) return refuse(alreadyInside);
    if (static_cast<int>(saloon->players.size()) >= saloon->room) return refuse(full);
    if (player.gold < saloon->gold) return refuse(tooPoor);

    join(player, *saloon);
}

void Saloons::join(Player& player, Saloon& saloon) {
    player.saloon = &saloon;
    saloon.players.push_back(&player);
    tellAbout(player);
    Message joined{21};
    joined.int32(saloon.id);
    addPlayer(joined, player);
    saloon.tell(joined, &player);
    world.lobby.countsChanged();
}

void Saloons::tellAbout(const Player& player) const {
    const auto& saloon = *player.saloon;
    player.tell(Message{31}
                    .int32(saloon.id)
                    .int32(saloon.gold)
                    .text(saloon.name)
                    .flag(saloon.kind == Saloon::Kind::quick)
                    .text(saloon.englishName)
                    .flag(saloon.kind == Saloon::Kind::pot)
                    .int32(saloon.highestStake)
                    .byte(saloon.stakeSteps));

    // Tables name their players by number alone, so the players come first, the receiver among them.
    Message players{20};
    players.int32(saloon.id).int32(static_cast<int>(saloon.players.size()));
    for (const auto* other : saloon.players) addListedPlayer(players, *other);
    player.tell(players);

    const auto isTaken = [](const auto& table) { return table->taken() > 0; };
    Message tables{25};
    tables.int32(saloon.id).int32(static_cast<int>(std::ranges::count_if(saloon.tables, isTaken)));
    for (const auto& table : saloon.tables | std::views::filter(isTaken)) {
        addTable(tables, *table, world.wire.edition);
    }
    player.tell(tables);
}

void Saloons::leave(Player& player) {
    auto* saloon = player.saloon;
    if (!saloon) return;
    player.saloon = nullptr;
    std::erase(saloon->players, &player);
    player.tell(Message{33}.int32(saloon->id));
    saloon->tell(Message{22}.int32(saloon->id).int32(player.index));
    world.lobby.countsChanged();
}

}  // namespace server
