#pragma once
#include <array>

/** The server's answer to a request for a player's statistics. */
struct PlayerStatistics {
    int win = 0, lose = 0, run = 0;
    /** The player's gold. In Pişti, the player's points. */
    double point = 0;
    double highestPoint = 0;
    /** When the account was created, in milliseconds since 1970. */
    double startTime = 0;
    int knock = 0, gin = 0, undercut = 0;
    /** The player's club. 0 or less means no club. */
    double clubID = -1;
    /** How many medals of each kind the player has won in the league. -1 until the
     * server has sent the numbers. */
    std::array<int, 6> medals{-1, -1, -1, -1, -1, -1};
    int leagueLevel = -1;
};
