#pragma once
#include <optional>
#include <vector>

#include "model/Tile.h"
#include "rules/OkeyGroup.h"

/**
 * Splits an Okey hand into groups, to check whether the hand is finished or to sort the rack. Each call
 * answers one `Question`. It fills the fields for this answer and clears all other fields.
 *
 * The tiles of a result are listed group by group, and a second list has the kind of each group. An okey is
 * listed at the place of the tile that it replaces.
 */
class OkeyCompletedHandChecker {
public:
    enum class Question {
        isFinished,  // can all tiles be put into runs and sets, or all into pairs?
        isFinishedInPairs,
        bestNormal,  // which runs and sets hold the most tiles?
        best2D,      // which pairs can be made of the hand?
    };

    /** The colour and number of `okey` determine which tiles of the hand are wild. */
    void isCompletedPreloader(const std::vector<Tile>& hand, const Tile& okey,
                              Question question = Question::isFinished);

    std::optional<std::vector<Tile>> FINALresultSolution;  // no value if the hand isn't finished
    std::vector<OkeyGroup> FINALresultSolutionTypes;

    std::vector<Tile> BESTResultNormal;
    std::vector<OkeyGroup> BESTResultNormalSolutionTypes;

    std::vector<Tile> BESTResult2D;
    std::vector<OkeyGroup> BESTResult2DSolutionTypes;
};
