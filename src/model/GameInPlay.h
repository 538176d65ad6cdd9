#pragma once
#include <memory>

class Table;

/**
 * What one game keeps of its own at our table: where its tiles or cards lie, what it counts, and what becomes
 * of a seat whose player leaves. Readers of packets change it and the game's zone draws it, so it knows no
 * widgets. Each game derives its own and has a line in newGameInPlay().
 */
class GameInPlay {
public:
    virtual ~GameInPlay() = default;

    /** The server has begun a game, or told of one that runs. */
    virtual void newGameStarting() {}

    /** Somebody got up or lost the link for good. In a running game a bot plays on in their name, and the
     * seat is free at its end. */
    virtual void playerLeft(Table& table, int seat) const;

    // What the badges show
    /** -1 when nobody knows or counts them. */
    virtual int cardsInHandOf(int /*seat*/) const { return -1; }
    virtual int pointsOf(int /*seat*/) const { return 0; }
};

/** That of the running edition. */
std::shared_ptr<GameInPlay> newGameInPlay();
