#pragma once
#include <array>
#include <optional>
#include <vector>

#include "server/games/OkeyTiles.h"
#include "server/links/Message.h"

namespace server {

/** A meld of 101. After it has been laid, other players may add tiles to it, too, if they have already laid
 * melds of their own. */
struct YuzbirMeld {
    enum class Kind { run, set, pair };
    Kind kind = Kind::run;
    std::vector<OkeyTile> tiles;  // in a run, the lowest tile is the first element
};

/** Whether the tiles form a valid meld of this kind. Okeys may replace missing tiles. */
bool isMeld(const YuzbirMeld& meld, int okey);
/** The sum of the tiles' numbers. An okey has the number of the tile that it replaces. */
int pointsOf(const YuzbirMeld& meld, int okey);

/** Adds the kind and the tiles of a meld to a packet. */
void addMeld(Message& message, const YuzbirMeld& meld);

struct ExtendedMeld {
    YuzbirMeld meld;
    std::optional<OkeyTile> freed;  // the okey that was replaced by the new tile, if any
};
/** The meld after this tile is added or has replaced an okey. Nothing if the tile doesn't fit. */
std::optional<ExtendedMeld> extended(const YuzbirMeld& meld, const OkeyTile& tile, bool atEnd, int okey);

/** The melds on the table in a game of 101. Also contains the points or pairs that players need in order to
 * open (to lay their first melds). */
struct YuzbirBoard {
    struct Opening {
        bool withPairs = false;
        int value = 0;  // points, or the number of pairs
    };

    std::vector<YuzbirMeld>& meldsOf(bool arePairs) { return arePairs ? pairs : melds; }
    const std::vector<YuzbirMeld>& meldsOf(bool arePairs) const { return arePairs ? pairs : melds; }
    /** Whether the first melds of at least one player were pairs. In this case, players whose first melds
     * were runs and sets may lay pairs, too. */
    bool hasPairsOpening() const;
    /** Whether the tile could be added to a meld on the table. */
    bool hasPlaceFor(const OkeyTile& tile) const;

    int okey = 0;
    int pointsNeeded = 101;
    int pairsNeeded = 5;
    std::vector<YuzbirMeld> melds;  // runs and sets, in the order in which they were laid
    std::vector<YuzbirMeld> pairs;
    std::array<std::optional<Opening>, 4> openings;  // by seat; empty until the player has opened
};

}  // namespace server
