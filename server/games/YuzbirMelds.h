#pragma once
#include <array>
#include <optional>
#include <vector>

#include "server/games/OkeyTiles.h"
#include "server/links/Message.h"

namespace server {

/** A meld of 101. Once it lies open, everybody may add to it. */
struct YuzbirMeld {
    enum class Kind { run, set, pair };
    Kind kind = Kind::run;
    std::vector<OkeyTile> tiles;  // of a run, from the lowest up
};

/** It is what its kind says, okeys standing in for whatever is missing. */
bool isMeld(const YuzbirMeld& meld, int okey);
/** The numbers of its tiles; an okey counts as the tile that it stands for. */
int pointsOf(const YuzbirMeld& meld, int okey);

/** Its kind, then its tiles, as all packets with melds tell them. */
void addMeld(Message& message, const YuzbirMeld& meld);

struct ExtendedMeld {
    YuzbirMeld meld;
    std::optional<OkeyTile> freed;  // the okey whose place the new tile took
};
/** The meld with one tile more, or nothing when the tile does not fit. */
std::optional<ExtendedMeld> extended(const YuzbirMeld& meld, const OkeyTile& tile, bool atEnd, int okey);

/** All that lies open in a game of 101, and what it takes to open. */
struct YuzbirBoard {
    struct Opening {
        bool withPairs = false;
        int value = 0;  // points, or the number of pairs
    };

    std::vector<YuzbirMeld>& meldsOf(bool arePairs) { return arePairs ? pairs : melds; }
    const std::vector<YuzbirMeld>& meldsOf(bool arePairs) const { return arePairs ? pairs : melds; }
    /** Only then may those who opened with runs and sets lay pairs. */
    bool hasPairsOpening() const;
    /** Somebody could add the tile to a meld. */
    bool hasPlaceFor(const OkeyTile& tile) const;

    int okey = 0;
    int pointsNeeded = 101;
    int pairsNeeded = 5;
    std::vector<YuzbirMeld> melds;  // runs and sets, in the order in which they were laid
    std::vector<YuzbirMeld> pairs;
    std::array<std::optional<Opening>, 4> openings;  // by seat
};

}  // namespace server
