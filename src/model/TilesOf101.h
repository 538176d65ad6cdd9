#pragma once
#include "model/TilesInPlay.h"

/** A running game of 101. */
class TilesOf101 : public TilesInPlay {
public:
    TilesOf101() : TilesInPlay({.slots = 32, .rowLength = 16, .roomForGroups = 15}) {}

    /** What opening takes now: points of runs and sets, or pairs. */
    int open101Value = 101;
    int open101DoubleValue = 5;

    /** Apart from the groups, so that no new tile is taken for a part of one. */
    int findEmptyPosition() const override;
};
