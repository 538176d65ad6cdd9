#pragma once
#include <array>

/** What the server answers when it is asked for a player's statistics. */
struct PlayerStatistics {
    int win = 0, lose = 0, run = 0;
    /** Gold; points in Pişti. */
    double point = 0;
    double highestPoint = 0;
    /** When the account was made, in milliseconds since 1970. */
    double startTime = 0;
    int knock = 0, gin = 0, undercut = 0;
    /** 0 or less is none. */
    double clubID = -1;
    /** One count a league medal; -1 until they are known. */
    std::array<int, 6> medals{-1, -1, -1, -1, -1, -1};
    int leagueLevel = -1;
};
