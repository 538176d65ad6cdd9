#include "server/events/Rivals.h"

#include "server/World.h"

namespace server {

std::vector<Rivals::Rival> Rivals::of(double period, int group, std::size_t count) const {
    Random chance{static_cast<unsigned>(period) * 31 + static_cast<unsigned>(group)};
    std::vector<Player*> house;
    for (auto& player : world.players) {
        if (player.isHouse && house.size() < 2 * count) house.push_back(&player);
    }
    chance.shuffle(house);
    std::vector<Rival> rivals;
    for (std::size_t i = 0; i < std::min(count, house.size()); ++i) {
        const double luck = chance.below(1'000) / 1'000.0;
        rivals.push_back({house[i], luck * luck});
    }
    return rivals;
}

}  // namespace server
