#pragma once
#include <memory>

class Table;

/**
 * The state of the running game at our table: the places of its tiles or cards, and its points. It also
 * decides what happens to a seat when the player leaves. Packets change this state and the table draws it, so
 * the class uses no widgets. Each game has its own subclass, which newGameInPlay() creates.
 */
class GameInPlay {
public:
    virtual ~GameInPlay() = default;

    /** Called when a game starts, or when we join a table where a game is running. */
    virtual void newGameStarting() {}

    /** Called when a player gets up or loses the connection for good. During a game, a computer player
     * continues under the player's name. The seat is free after the game. */
    virtual void playerLeft(Table& table, int seat) const;

    // Values that are shown on the players' badges
    /** Returns the number of cards in the player's hand, or -1 if it is unknown or
     * isn't shown in this game. */
    virtual int cardsInHandOf(int /*seat*/) const { return -1; }
    virtual int pointsOf(int /*seat*/) const { return 0; }
};

/** Creates the state of a new game. The running edition decides which game it is. */
std::shared_ptr<GameInPlay> newGameInPlay();
