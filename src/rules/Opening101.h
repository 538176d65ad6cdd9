#pragma once
#include "rules/ScoreCalculator101.h"

/**
 * Finds the runs and sets with the most points that a 101 hand can open with. The result is empty if they
 * have fewer points than needed, or if no tile would be left to discard.
 *
 * Table101MeldFinder keeps the first melds that it finds, and therefore misses about one in ten possible
 * openings. Here a run has at most five tiles, because two short runs are worth as much as a long one. The
 * melds then fit into the two rows of the rack with a gap after each.
 */
std::vector<TileGroup> findOpening101(const std::vector<Tile>& hand, const Tile& okey, int pointsNeeded);
