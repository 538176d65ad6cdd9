#pragma once
#include <optional>
#include <vector>

#include "rules/ScoreCalculator101.h"

/**
 * Sorts a 101 hand into runs and sets, or into pairs. It takes the first meld that it meets, highest tiles
 * first, and never goes back; then it lengthens what it has found.
 */
class Table101MeldFinder {
public:
    enum class Wanted { runsAndSets, pairs };

    /** Fills the results of what is wanted and clears the others. */
    void isCompletedPreloader(const std::vector<Tile>& tiles, const Tile& okey, Wanted wanted);

    // In the order found; runs stand in rising order, okeys where the tiles would be that they replace.
    std::optional<std::vector<TileGroup>> meldsNormalFinal;
    std::vector<MeldKind> meldKindsNormalFinal;

    std::optional<std::vector<TileGroup>> meldsDoubleFinal;
    std::vector<Tile> remainingTilesAtDouble;  // the highest first, then unused okeys
};
