#pragma once
#include <array>
#include <optional>

#include "server/games/GameRounds.h"

namespace server {

/** Who won a game of 101, by seat. */
struct YuzbirRanking {
    enum Result { second = 50, lost = 76, tied = 84, won = 87 };  // as they travel

    std::array<int, 4> results{lost, lost, lost, lost};
    GameRounds::Outcome outcome;
};

/** The fewest points win all stakes, but for the second player's own; free seats have no points. */
YuzbirRanking rankingOf(const std::array<std::optional<int>, 4>& points, int stake, bool inTeams);

}  // namespace server
