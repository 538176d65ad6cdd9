#include "server/events/Richest.h"

#include <algorithm>

#include "server/World.h"

namespace server {

Richest::Richest(World& world) {
    world.requests.serve(asks::seeRichest, [&world](Player& asking, const Fields&) {
        constexpr std::size_t longest = 100;
        std::vector<const Player*> players;
        for (const auto& player : world.players) {
            if (!player.isDeleted()) players.push_back(&player);
        }
        std::ranges::stable_sort(players, std::ranges::greater{}, &Player::gold);
        players.resize(std::min(players.size(), longest));

        Message ranking{tells::richest};
        ranking.int16(static_cast<int>(players.size()));
        for (const auto* player : players) {
            ranking.text(player->id).text(player->name).real(player->gold);
            ranking.byte(0).byte(player->avatar).text(hiddenId);
        }
        asking.tell(ranking);
    });
}

}  // namespace server
