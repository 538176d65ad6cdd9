#include "server/World.h"
#include "server/games/OkeyGame.h"
#include "server/games/RummyGame.h"

namespace server {

bool hasGame(Edition edition) { return edition == Edition::okey || edition == Edition::rummy500; }

std::unique_ptr<Game> makeGame(World& world, Table& table) {
    if (world.wire.edition == Edition::okey) return std::make_unique<OkeyGame>(world, table);
    if (world.wire.edition == Edition::rummy500) return std::make_unique<RummyGame>(world, table);
    throw std::logic_error("nobody can play this game yet");
}

}  // namespace server
