#pragma once
#include "model/Tile.h"

/** One tile of the running game: where it lies as we see it, and which of its moves still wait for the
 * server's echo. A move shows at once, so a tile that we take is on our rack before the server agrees. */
struct TileInfo {
    static constexpr int tileOfAreaGOSTERGE = 0;        // indicator
    static constexpr int tileOfAreaISTAKA = 1;          // our rack
    static constexpr int tileOfAreaTAKEAREA = 2;        // draw pile
    static constexpr int tileOfAreaDROPAREA1 = 3;       // our discards
    static constexpr int tileOfAreaDROPAREA2 = 4;       // the next seat's
    static constexpr int tileOfAreaDROPAREA3 = 5;       // the opposite seat's
    static constexpr int tileOfAreaDROPAREA4 = 6;       // the previous seat's: the ones that we may take
    static constexpr int tileOfAreaMELDS_NORMAL = 100;  // 101 only: a laid run or set
    static constexpr int tileOfAreaMELDS_DOUBLE = 200;  // 101 only: a laid pair
    static constexpr int none = -1;

    Tile tile;
    int tileOfArea = none;
    int tilePosition = none;  // rack slot; a tile that went into a meld remembers the one that it left
    int oldTilePositionForDropRequestReturn = none;  // the slot that an unconfirmed discard left
    int originAreaUsedAtDropRequests = none;         // none: no such request is waiting
    int originAreaUsedAtTakeRequests = none;

    bool isOnRack() const { return tileOfArea == tileOfAreaISTAKA; }
    bool isTakeWaiting() const { return originAreaUsedAtTakeRequests != none; }
    bool isDiscardWaiting() const { return originAreaUsedAtDropRequests != none; }
    /** Already on our rack, but still face down: the server hasn't told what it is. */
    bool isUnknownYet() const { return originAreaUsedAtTakeRequests == tileOfAreaTAKEAREA; }
};
