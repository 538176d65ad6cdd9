#pragma once
#include <algorithm>
#include <array>
#include <memory>
#include <set>

#include "server/Timers.h"
#include "server/games/Game.h"
#include "server/links/Message.h"

namespace server {

struct Player;
struct Saloon;

/** The numbers that players of Pişti can choose for the time for a move, in seconds. The same numbers can be
 * chosen for the points that end a game: 5 means 51 points, 10 means 101 points, and so on. */
inline constexpr std::array pistiChoices{5, 10, 15, 20};
constexpr bool isPistiChoice(int value) {
    return std::find(pistiChoices.begin(), pistiChoices.end(), value) != pistiChoices.end();
}

inline constexpr int noTournament = -1;

/** The rules that a player chooses for a new table. */
struct TableRules {
    int seats = 4;
    int needed = 4;  // players that are needed to start a game
    int stake = 0;
    int team = 0;
    int end = 20;
    int seconds = 20;
    int chat = 1;
    int jokers = 1;  // only in Rummy 500
    int mode = 1;
    bool help = true;
    bool rising = false;
    int wins = 0;    // wins that a player needs to sit down
    int points = 0;  // points that a player needs to sit down
    int name = 0;    // in Pişti: the number of a prepared name, or 0 for the host's name
    int tournament = noTournament;
};

/** A table in a saloon, and the players who sit there. */
class Table {
public:
    static constexpr int nowhere = -1;

    struct Seat {
        Player* player = nullptr;
        /** The player has left during a game. A computer player continues in the player's name
         * until the game ends. */
        bool botPlays = false;
        /** The player has left because the connection was lost, and may return to the game. */
        bool mayReturn = false;
        /** The points that the player has lost by leaving. A player who returns gets them back. */
        int forfeit = 0;
        /** The player is ready for the next game. Only used in Pişti, where a game waits for all players. */
        bool isReady = false;
        bool isFree() const { return !player; }
        /** True if a person sits here, and hasn't left the game. */
        bool hasPerson() const;
    };

    Table(int id, Saloon& saloon, const TableRules& rules) : id(id), saloon(saloon), rules(rules) {}

    int seatOf(const Player& player) const;
    int taken() const;
    /** The next seat that is taken. The search continues with seat 0 after the last seat. */
    int after(int seat) const;
    bool hasPerson() const;
    /** True if a player at this table has lost the connection. */
    bool isAnybodyAway() const;
    /** True if the table has already played its game in a tournament. It doesn't start
     * another one by itself. */
    bool isOutOfGames() const { return rules.tournament != noTournament && gamesPlayed > 0; }
    /** True if the player meets the host's conditions. Whether the player can pay the stake
     * isn't checked here. */
    bool admits(const Player& player) const;
    /** The seat of the player who becomes host when the current host leaves. People are preferred to
     * computer players. */
    int nextHost() const;
    /** The state of the table as clients receive it: one bit for each player who is ready, or a fixed
     * number during a game. */
    int status() const;

    /** Sends a packet to everybody at the table, except to the player `except`. */
    void tell(const Message& message, const Player* except = nullptr) const;

    const int id;
    Saloon& saloon;
    TableRules rules;
    std::array<Seat, 4> seats;
    int host = 0;
    int pot = 0;
    int gamesPlayed = 0;
    std::set<int> kicked;
    /** The time when a person last sat down, or when a game ended after a player had left. For a while after
     * that, free seats are kept for people. */
    double waitsSince = 0;
    /** Set when the host has invited a player, or has removed one to make room for a friend. `guest` is the
     * invited player, or null after a removal. */
    struct Expected {
        double since = 0;
        const Player* guest = nullptr;
    } expected;
    Timer starting;
    Timer company;   // lets a computer player sit down or get up
    Timer ready;     // makes the next computer player ready for a game of Pişti
    Timer deserted;  // ends a game to which no player has returned
    std::unique_ptr<Game> game;
};

}  // namespace server
