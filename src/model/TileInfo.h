#pragma once

/** Where a tile lies on the table we see, and which of its moves still wait for the server's echo. */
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

    int tilePosition = -1;  // rack slot
    int tileOfArea = -1;
    double tileOriginalPositionX = 0;  // where it rests, and returns to after a drag or an undo
    double tileOriginalPositionY = 0;
    int oldTilePositionForDropRequestReturn = -1;  // the slot that an unconfirmed discard left
    int originAreaUsedAtDropRequests = -1;         // -1: no such request is waiting
    int originAreaUsedAtTakeRequests = -1;
};
