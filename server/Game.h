#pragma once

namespace server {

struct Player;

/** A game that runs at a table: it deals, keeps the turns, judges every move and plays for whoever left. */
class Game {
public:
    virtual ~Game() = default;

    /** From now on a bot has this seat, or its player has it back. */
    virtual void seatChangedHands(int seat) = 0;
    /** All that a player needs to go on from here. */
    virtual void tellState(const Player& player, int seat) const = 0;
};

}  // namespace server
