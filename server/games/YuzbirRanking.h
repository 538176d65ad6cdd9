#pragma once
#include <array>
#include <optional>

#include "server/games/GameRounds.h"

namespace server {

/** The results of a game of 101 for each seat. */
struct YuzbirRanking {
    enum Result { second = 50, lost = 76, tied = 84, won = 87 };  // the values in the packets

    std::array<int, 4> results{lost, lost, lost, lost};
    GameRounds::Outcome outcome;
};

/** The player with the fewest points wins all stakes. If three or four play without teams, the second
 * player gets their own stake back. `points` is empty for free seats. */
YuzbirRanking rankingOf(const std::array<std::optional<int>, 4>& points, int stake, bool inTeams);

}  // namespace server
