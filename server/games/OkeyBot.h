#pragma once
#include "server/games/OkeyTiles.h"

namespace server {

/** Decides about the moves of a computer player in Okey. The decisions use only tiles that a
 * person at this seat could see. */
namespace OkeyBot {

struct Finish {
    OkeyTile dropped;
    std::vector<OkeyGroup> groups;
};

/** Finds a discard that ends the game after a take, when `hand` has 15 tiles. */
std::optional<Finish> findFinish(const std::vector<OkeyTile>& hand, int okey, bool onlyPairs);
std::optional<std::vector<OkeyGroup>> arrange(const std::vector<OkeyTile>& hand, int okey, bool onlyPairs);
/** Whether the left neighbour's discard is better for this hand than an unknown tile from the pile. */
bool wants(const std::vector<OkeyTile>& hand, const OkeyTile& offered, int okey);
/** How useful a tile is for this hand. The value is higher if the tile fits others in a set or a run. */
int worth(const std::vector<OkeyTile>& hand, const OkeyTile& tile, int okey);
OkeyTile chooseDiscard(const std::vector<OkeyTile>& hand, int okey);

}  // namespace OkeyBot

}  // namespace server
