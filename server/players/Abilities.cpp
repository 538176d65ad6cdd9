#include "server/players/Abilities.h"

#include "server/World.h"

namespace server {

void Abilities::grant(Player& player, Kind kind, double milliseconds) {
    auto& ability = kind == Kind::elite ? player.elite : kind == Kind::shield ? player.shield : player.boost;
    ability.until = milliseconds > 0 ? world.wire.clock.now() + milliseconds : 0;
    refresh(player);
    tell(player);
    if (milliseconds <= 0) return;
    world.wire.timers.later(milliseconds, [this, &player] {
        refresh(player);
        tell(player);
    });
}

void Abilities::refresh(Player& player) const {
    for (auto* ability : {&player.elite, &player.shield, &player.boost})
        ability->isOn = ability->until > world.wire.clock.now();
}

void Abilities::tell(const Player& player) const {
    Message times{11};
    times.int32(player.index).text(player.id).real(player.elite.until).real(player.shield.until);
    times.flag(player.elite.isOn).flag(player.shield.isOn).real(player.boost.until).flag(player.boost.isOn);
    player.tell(times);
    if (player.saloon) player.saloon->tell(times, &player);
}

}  // namespace server
