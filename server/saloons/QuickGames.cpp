#include "server/saloons/QuickGames.h"

#include <algorithm>
#include <map>

#include "server/World.h"

namespace server {

namespace {
constexpr double matchesAfter = 2'500;
constexpr int secondsToStart = 5;
constexpr int usualStakes[] = {1'000, 5'000, 25'000, 125'000};
}  // namespace

QuickGames::QuickGames(World& world) : world(world) {
    world.requests.serve(118, 1, [this](Player& player, const Fields& wish) { search(player, wish); });
    world.requests.serve(118, 0, [this](Player& player, const Fields&) {
        forget(player);
        tellOver(player);
    });
}

void QuickGames::forget(const Player& player) {
    if (std::erase_if(searches, [&](const Search& search) { return search.player == &player; }) > 0)
        tellSearchers();
}

void QuickGames::search(Player& player, const Fields& wish) {
    if (world.wire.edition == Edition::pisti) return;  // its tables can't be played at yet
    std::erase_if(searches, [&](const Search& search) { return search.player == &player; });
    const auto chosen = wish.numbers("tier");
    int stake = 0;
    for (std::size_t tier = 0; tier < chosen.size(); ++tier) {
        if (chosen[tier] != 0 && player.gold >= usualStakes[tier]) stake = usualStakes[tier];
    }
    if (stake == 0 || player.table) return tellOver(player);
    searches.push_back({&player, stake, wish.flag("bots")});
    tellSearchers();
    if (!matching.isRunning()) matching = world.wire.timers.after(matchesAfter, [this] { match(); });
}

void QuickGames::tellOver(const Player& player) const {
    player.tell(Message{118}.byte(0));
    // The lobby goes on showing the last number that it heard.
    player.tell(searchers());
}

void QuickGames::tellSearchers() const {
    for (const auto& search : searches) search.player->tell(searchers());
}

Message QuickGames::searchers() const { return Message{118}.byte(2).byte(static_cast<int>(searches.size())); }

void QuickGames::match() {
    std::map<int, std::vector<Search>> byStake;
    std::vector<Player*> seated;
    for (const auto& search : std::exchange(searches, {})) byStake[search.stake].push_back(search);
    const std::size_t seats = world.wire.edition == Edition::gin ? 2 : 4;
    for (auto& [stake, waiting] : byStake) {
        while (!waiting.empty()) {
            const std::size_t count = std::min(seats, waiting.size());
            if (count == 1 && !waiting.back().withHouse) {
                searches.push_back(waiting.back());  // until somebody else comes
                break;
            }
            std::vector<Player*> players;
            for (; players.size() < count; waiting.pop_back()) players.push_back(waiting.back().player);
            seat(players, stake);
            std::ranges::copy(players, std::back_inserter(seated));
        }
    }
    for (const auto* player : seated) player->tell(searchers());
    tellSearchers();
}

void QuickGames::seat(const std::vector<Player*>& players, int stake) {
    auto& saloon = world.saloons.ofQuickGames();
    TableRules rules;
    rules.seats = rules.needed = world.wire.edition == Edition::gin ? 2 : 4;
    rules.stake = stake;
    Table* table = nullptr;
    for (auto* player : players) {
        if (player->saloon) world.saloons.leave(*player);
        world.saloons.join(*player, saloon);
        if (table)
            world.tables.sit(*player, *table, table->taken());
        else
            table = &world.tables.open(*player, rules);
    }
    world.house.fill(*table);
    for (const auto* player : players) player->tell(Message{118}.byte(1).byte(secondsToStart));
}

}  // namespace server
