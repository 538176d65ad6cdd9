#include "server/World.h"
#include "server/games/GinGame.h"
#include "server/games/OkeyGame.h"
#include "server/games/PistiGame.h"
#include "server/games/RummyGame.h"
#include "server/games/YuzbirGame.h"

namespace server {

std::unique_ptr<Game> makeGame(World& world, Table& table) {
    switch (world.wire.edition) {
        case Edition::pisti:
            return std::make_unique<PistiGame>(world, table);
        case Edition::okey:
            return std::make_unique<OkeyGame>(world, table);
        case Edition::gin:
            return std::make_unique<GinGame>(world, table);
        case Edition::rummy500:
            return std::make_unique<RummyGame>(world, table);
        case Edition::yuzbir:
            return std::make_unique<YuzbirGame>(world, table);
    }
    throw std::logic_error("there is no such edition");
}

}  // namespace server
