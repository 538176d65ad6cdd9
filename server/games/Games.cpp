#include "server/World.h"
#include "server/games/GinGame.h"
#include "server/games/OkeyGame.h"
#include "server/games/RummyGame.h"
#include "server/games/YuzbirGame.h"

namespace server {

bool hasGame(Edition edition) { return edition != Edition::pisti; }

std::unique_ptr<Game> makeGame(World& world, Table& table) {
    if (world.wire.edition == Edition::okey) return std::make_unique<OkeyGame>(world, table);
    if (world.wire.edition == Edition::yuzbir) return std::make_unique<YuzbirGame>(world, table);
    if (world.wire.edition == Edition::rummy500) return std::make_unique<RummyGame>(world, table);
    if (world.wire.edition == Edition::gin) return std::make_unique<GinGame>(world, table);
    throw std::logic_error("nobody can play this game yet");
}

}  // namespace server
