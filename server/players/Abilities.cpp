#include "server/players/Abilities.h"

#include <utility>

#include "server/World.h"

namespace server {

void Abilities::grant(Player& player, Kind kind, double milliseconds) {
    auto& ability = kind == Kind::elite ? player.elite : kind == Kind::shield ? player.shield : player.boost;
    ability.until = milliseconds > 0 ? world.wire.clock.now() + milliseconds : 0;
    watch(player);
    tell(player);
}

void Abilities::watch(Player& player) {
    refresh(player);
    for (const auto& ability : {player.elite, player.shield, player.boost}) {
        if (!ability.isOn) continue;
        world.wire.timers.later(ability.until - world.wire.clock.now(), [this, &player] {
            if (refresh(player)) tell(player);
        });
    }
}

bool Abilities::refresh(Player& player) const {
    bool hasChanged = false;
    for (auto* ability : {&player.elite, &player.shield, &player.boost}) {
        const bool isOn = ability->until > world.wire.clock.now();
        hasChanged |= std::exchange(ability->isOn, isOn) != isOn;
    }
    return hasChanged;
}

void Abilities::tell(const Player& player) const {
    Message times{tells::abilities};
    times.int32(player.index).text(player.id).real(player.elite.until).real(player.shield.until);
    times.flag(player.elite.isOn).flag(player.shield.isOn).real(player.boost.until).flag(player.boost.isOn);
    player.tell(times);
    if (player.saloon) player.saloon->tell(times, &player);
}

}  // namespace server
