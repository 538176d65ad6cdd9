#include "server/games/Stakes.h"

#include <algorithm>

#include "server/World.h"

namespace server {

Stakes::Stakes(World& world) : world(world) {
    // The stakes are saved together with the players' gold, so that both still match after a crash.
    world.store
        .keep<Stake>(
            "stakes", [this]() -> Stake& { return owed.emplace_back(); },
            [this](const StoredItems<Stake>::Visit& visit) { std::ranges::for_each(atRisk(), visit); })
        .key("account", &Stake::account)
        .column("gold", &Stake::gold);
}

std::vector<Stakes::Stake> Stakes::atRisk() const {
    std::vector<Stake> stakes;
    for (const auto& saloon : world.saloons) {
        for (const auto& table : saloon.tables) {
            for (const auto& seat : table->seats) {
                const bool isLost = seat.botPlays && !seat.mayReturn;
                if (seat.isFree() || seat.player->isHouse || seat.player->isDeleted() || isLost) continue;
                const int gold = (table->game ? table->rules.stake + seat.forfeit : 0) +
                                 world.events.tournaments.feeAtRisk(*table, *seat.player);
                if (gold > 0) stakes.push_back({seat.player->id, static_cast<double>(gold)});
            }
        }
    }
    return stakes;
}

void Stakes::giveBack() {
    for (const auto& stake : owed) {
        if (auto* player = world.players.findBy(&Player::id, stake.account)) world.pay(*player, stake.gold);
    }
    owed.clear();
}

void Stakes::endGames() {
    owed = atRisk();
    for (const auto& saloon : world.saloons) {
        for (const auto& table : saloon.tables) {
            table->game.reset();
            table->rules.tournament = noTournament;
        }
    }
    giveBack();
}

}  // namespace server
