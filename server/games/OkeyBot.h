#pragma once
#include "server/games/OkeyTiles.h"

namespace server {

/** How a house player thinks about a hand of Okey. It knows no more than a person would. */
namespace OkeyBot {

struct Finish {
    OkeyTile dropped;
    std::vector<OkeyGroup> groups;
};

/** With the 15 tiles after a take. */
std::optional<Finish> findFinish(const std::vector<OkeyTile>& hand, int okey, bool onlyPairs);
std::optional<std::vector<OkeyGroup>> arrange(const std::vector<OkeyTile>& hand, int okey, bool onlyPairs);
/** The left neighbour's discard is worth more than an unknown tile. */
bool wants(const std::vector<OkeyTile>& hand, const OkeyTile& offered, int okey);
/** How much the rest of the hand makes of a tile. */
int worth(const std::vector<OkeyTile>& hand, const OkeyTile& tile, int okey);
OkeyTile chooseDiscard(const std::vector<OkeyTile>& hand, int okey);

}  // namespace OkeyBot

}  // namespace server
