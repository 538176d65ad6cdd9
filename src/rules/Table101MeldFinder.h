#pragma once
#include <optional>
#include <vector>

#include "rules/ScoreCalculator101.h"

/**
 * Sorts a 101 hand into runs and sets, or into pairs. It starts with the highest tiles, keeps the first melds
 * that it finds, and then adds further tiles to these melds.
 */
class Table101MeldFinder {
public:
    enum class Wanted { runsAndSets, pairs };

    /** Fills the results that belong to `wanted` and clears the others. */
    void isCompletedPreloader(const std::vector<Tile>& tiles, const Tile& okey, Wanted wanted);

    // The melds in the order in which they were found. The tiles of a run are in rising order, and an okey is
    // at the place of the tile that it replaces.
    std::optional<std::vector<TileGroup>> meldsNormalFinal;
    std::vector<MeldKind> meldKindsNormalFinal;

    std::optional<std::vector<TileGroup>> meldsDoubleFinal;
    std::vector<Tile> remainingTilesAtDouble;  // tiles without a partner: the highest first, then okeys
};
