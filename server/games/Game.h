#pragma once
#include <memory>

#include "server/Edition.h"
#include "server/Timers.h"
#include "server/links/Fields.h"

namespace server {

struct Player;
class Table;
class World;

/** A game that runs at a table: it deals, keeps the turns, judges every move and plays for whoever left. */
class Game {
public:
    virtual ~Game() = default;

    virtual void begin() = 0;
    /** Nothing moves by itself any more. */
    void stop() { timer.cancel(); }
    /** Throws BadPacket for a move that a sound client cannot make; one that comes too late is let pass. */
    virtual void move(int seat, int code, const Fields& move) = 0;
    /** From now on a bot plays for this seat, or its player has it back. */
    virtual void seatChangedHands(int seat) = 0;
    /** All that somebody needs to go on from here. */
    virtual void tellState(const Player& player, int seat) const = 0;

protected:
    Timer timer;  // of the turn
};

bool hasGame(Edition edition);
std::unique_ptr<Game> makeGame(World& world, Table& table);

}  // namespace server
