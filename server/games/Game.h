#pragma once
#include <array>
#include <memory>
#include <optional>

#include "server/Edition.h"
#include "server/Timers.h"
#include "server/links/Fields.h"
#include "server/links/Message.h"

namespace server {

struct Player;
class Table;
class World;

/** A running game at a table. It deals, manages the turns, checks every move, and moves
 * for players who have left. */
class Game {
public:
    Game(World& world, Table& table) : world(world), table(table) {}
    virtual ~Game() = default;

    virtual void begin() = 0;
    /** Stops the timer. The game then does nothing more by itself. */
    void stop() { timer.cancel(); }
    /** Carries out a player's move. Ignores a move that arrives too late. Throws BadPacket for a move that
     * a correct client never sends. */
    virtual void move(int seat, int code, const Fields& move) = 0;
    /** Called after a computer player has taken over the seat, or after the seat's player is back. */
    virtual void seatChangedHands(int seat) = 0;
    /** Sends the whole state of the game to a player who returns to it. */
    virtual void tellState(const Player& player, int seat) const = 0;

protected:
    virtual void playBot() = 0;
    virtual void runOutOfTime() = 0;

    /** Starts the time in which this seat has to move. A computer player moves after a short pause. */
    void startClock(int seat);
    void startClock(int seat, int seconds);
    /** Called when a computer player takes over the current turn, or when the seat's player is back. A
     * player who is back gets the full time again, because they may not have known that it was their
     * turn. They get it only once a turn, so that nobody can gain time by leaving and returning. */
    void handOverClock(int seat);
    int secondsLeft(int seat) const;
    bool isBot(int seat) const;
    /** Whether a move belongs to an earlier turn. In this case, the time ran out while the move was on its
     * way, and the server has already moved for the player. */
    static bool isLate(const Fields& move, int turn);
    /** Registers that the player didn't move in time. After too many missed turns, the player has to leave
     * the table, and nothing is returned. Otherwise, returns how many missed turns are left until then. */
    std::optional<int> missTurn(int seat);
    void forgiveMisses(int seat) { missedTurns[static_cast<std::size_t>(seat)] = 0; }
    /** Whether a test wants the server to carry out a different move than the one that the seat's player has
     * sent. Returns true only once for each request of a test. */
    bool isSwapped(int seat) const;
    /** Whether a test wants the server to ignore the cards or tiles that the seat's player has laid. Returns
     * true only once for each request of a test. */
    bool isPassedOver(int seat) const;
    /** Builds the last part of every game state: the number of players who are away, and their seats. */
    Message awayPlayers(const Player& asking) const;

    World& world;
    Table& table;
    Timer timer;  // until the server does the next step by itself

private:
    void runClock(int seat);
    bool befalls(int seat, std::optional<int>& fault) const;

    std::array<int, 4> missedTurns{};
    double turnEnds = 0;  // not used while a computer player has the turn
    bool hadMoreTime = false;
};

std::unique_ptr<Game> makeGame(World& world, Table& table);

}  // namespace server
