#pragma once
#include "rules/ScoreCalculator101.h"

/**
 * The runs and sets that a 101 hand can open with: of all ways to arrange it the one worth most. None when
 * that is less than the points needed, or when no tile would be left to discard.
 *
 * Table101MeldFinder keeps the first melds that it meets; of the hands that can open it shows one in ten as
 * if they couldn't. Here no run has more than five tiles, for a longer one is as good in two parts, and so
 * the melds find room in two rows with a gap behind each.
 */
std::vector<TileGroup> findOpening101(const std::vector<Tile>& hand, const Tile& okey, int pointsNeeded);
