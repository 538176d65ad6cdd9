#pragma once
#include <vector>

#include "model/Tile.h"

/** Tiles that lie side by side: on the rack, or as a meld. */
using TileGroup = std::vector<Tile>;

enum class MeldKind { run, set };

/**
 * What the groups on a 101 rack are worth as the player has arranged them. The server judges every opening;
 * this tells what we may lay and show. An okey is a tile marked `okeyTile`; the `okey` given to each
 * operation says which colour and number it has, for the fake okey plays as that tile.
 */
class ScoreCalculator101 {
public:
    /** Evaluates all groups. `handSize` is the number of tiles that a finished hand holds. */
    void isCompletedPreloader(const std::vector<TileGroup>& groups, const Tile& okey, int handSize);

    // The valid melds in the order of their groups; runs stand in rising order.
    std::vector<TileGroup> meldsNormal;
    std::vector<MeldKind> meldTypesNormal;
    int meldPointsNormal = 999;
    bool isFinishedNormal = false;

    std::vector<TileGroup> meldsDouble;
    int meldPointsDouble = 999;  // how many pairs
    bool isFinishedDouble = false;

    static bool isArraySet(const TileGroup& group, const Tile& okey);
    /** Runs rise from the first tile to the last and end at 13. */
    static bool isArraySequence(const TileGroup& group, const Tile& okey);
    static bool isMakingDouble(const Tile& first, const Tile& second);

    /** The number of a set; -1 when all its tiles are okeys. */
    static int getStartCodeForSetArray(const TileGroup& meld, const Tile& okey);

    struct SequenceStart {
        int type = -1;
        int code = -1;
    };
    /** A run's colour, and the number at its first place even if an okey lies there. */
    static SequenceStart getStartTypeAndCodeForSequenceArray(const TileGroup& meld, const Tile& okey);

    static int getArrayWorth(const TileGroup& meld, MeldKind readAs, const Tile& okey);

private:
    void isCompletedNormal(const std::vector<TileGroup>& groups, const Tile& okey, int handSize);
    void isCompletedDouble(const std::vector<TileGroup>& groups, int handSize);
};
