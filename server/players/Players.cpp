#include "server/players/Players.h"

#include <algorithm>
#include <cstdio>

#include "server/links/Session.h"

namespace server {

void Player::tell(const Message& message) const {
    if (session) session->send(message);
}

void Player::warn(std::string_view turkish, std::string_view english) const {
    enum Language { inTurkish = 0 };
    tell(Message{14}.text(language == inTurkish ? turkish : english).flag(false));
}

int experienceNeeded(const Player& player) { return 20 * player.level; }

Player& Players::add(std::string name, double now) {
    auto& player = all.emplace_back(static_cast<int>(all.size()) + 1);
    // No id may be part of another, so all have the same length.
    char id[16];
    std::snprintf(id, sizeof id, "p%06d", player.index);
    player.id = id;
    player.name = std::move(name);
    player.gold = player.highestGold = edition == Edition::pisti ? 1'000 : 10'000;
    player.startTime = now;
    player.avatar = 1 + player.index % 16;
    return player;
}

Player* Players::find(int index) {
    return index >= 1 && index <= static_cast<int>(all.size()) ? &all[static_cast<std::size_t>(index) - 1]
                                                               : nullptr;
}

Player* Players::findBy(std::string Player::*key, std::string_view value) {
    if (value.empty()) return nullptr;
    const auto found = std::ranges::find_if(all, [&](const Player& player) { return player.*key == value; });
    return found == all.end() ? nullptr : &*found;
}

}  // namespace server
