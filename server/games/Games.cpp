#include "server/World.h"
#include "server/games/OkeyGame.h"

namespace server {

bool hasGame(Edition edition) { return edition == Edition::okey; }

std::unique_ptr<Game> makeGame(World& world, Table& table) {
    if (world.wire.edition == Edition::okey) return std::make_unique<OkeyGame>(world, table);
    throw std::logic_error("nobody can play this game yet");
}

}  // namespace server
