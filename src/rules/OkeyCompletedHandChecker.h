#pragma once
#include <optional>
#include <vector>

#include "model/Tile.h"
#include "rules/OkeyGroup.h"

/**
 * Splits an Okey hand into groups: tells whether it is finished, or how to sort it on the rack.
 * Each call fills the fields of its own question and empties the others. Tiles stand group after group, with
 * one kind for each group; an okey stands where the tile would be that it replaces.
 */
class OkeyCompletedHandChecker {
public:
    enum class Question {
        isFinished,         // in runs and sets, else in pairs
        isFinishedInPairs,  // for a player who has gone double
        bestNormal,         // the runs and sets that hold the most tiles
        best2D,             // the most pairs
    };

    /** `okey` has the okey's colour and number. */
    void isCompletedPreloader(const std::vector<Tile>& hand, const Tile& okey,
                              Question question = Question::isFinished);

    std::optional<std::vector<Tile>> FINALresultSolution;  // nothing when the hand isn't finished
    std::vector<OkeyGroup> FINALresultSolutionTypes;

    std::vector<Tile> BESTResultNormal;
    std::vector<OkeyGroup> BESTResultNormalSolutionTypes;

    std::vector<Tile> BESTResult2D;
    std::vector<OkeyGroup> BESTResult2DSolutionTypes;
};
