#pragma once
#include "model/Tile.h"

/** A tile of the running game, its place on the table, and our moves with it that the server
 * hasn't confirmed yet. Moves are shown at once, so a tile that we take is on our rack before the
 * server has confirmed the take. */
struct TileInfo {
    static constexpr int tileOfAreaGOSTERGE = 0;        // the indicator
    static constexpr int tileOfAreaISTAKA = 1;          // our rack
    static constexpr int tileOfAreaTAKEAREA = 2;        // the pile of tiles from which players draw
    static constexpr int tileOfAreaDROPAREA1 = 3;       // our discards
    static constexpr int tileOfAreaDROPAREA2 = 4;       // discards of the next player
    static constexpr int tileOfAreaDROPAREA3 = 5;       // discards of the opposite player
    static constexpr int tileOfAreaDROPAREA4 = 6;       // discards of the previous player, which we may take
    static constexpr int tileOfAreaMELDS_NORMAL = 100;  // only in 101: runs and sets on the table
    static constexpr int tileOfAreaMELDS_DOUBLE = 200;  // only in 101: pairs on the table
    static constexpr int none = -1;

    Tile tile;
    int tileOfArea = none;
    /** The slot on our rack. A tile that we lay in a meld keeps this number, so that it
     * can return to its old slot. */
    int tilePosition = none;
    /** The slot from which we discarded the tile. The tile returns to it if the server
     * doesn't confirm the discard. */
    int oldTilePositionForDropRequestReturn = none;
    /** The area where the tile was before our request to discard or to take it. `none` if no such request
     * is waiting for the server's answer. */
    int originAreaUsedAtDropRequests = none;
    int originAreaUsedAtTakeRequests = none;

    bool isOnRack() const { return tileOfArea == tileOfAreaISTAKA; }
    bool isTakeWaiting() const { return originAreaUsedAtTakeRequests != none; }
    bool isDiscardWaiting() const { return originAreaUsedAtDropRequests != none; }
    /** True if the tile is already on our rack but still face down, because the server
     * hasn't sent its face yet. */
    bool isUnknownYet() const { return originAreaUsedAtTakeRequests == tileOfAreaTAKEAREA; }
};
