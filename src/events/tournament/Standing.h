#pragma once
#include "model/GameEndings.h"

/** Finds out from a tournament's report which players have reached the final, and which of them have won. */
class Standing {
public:
    static constexpr std::size_t tableCount = 4, finalSeats = 4;

    explicit Standing(const TournamentReport& report) : report(report) {}

    /** The players of the first round at this table. There may be fewer than the table has seats. */
    std::vector<std::shared_ptr<Player>> playersOf(std::size_t table) const;
    bool isFinalist(const Player& player) const;
    /** Whether a player of this table has reached the final. */
    bool isDecided(std::size_t table) const;
    /** The finalist at this seat, or null if the finalist isn't among the players of the first round. */
    std::shared_ptr<Player> finalistAt(std::size_t seat) const;

    bool isOurTableDecided() const;
    bool areWeInTheFinal() const;
    bool isFinalFull() const;
    /** Whether the final is over and this seat has won it. After a tie this is true for every seat. */
    bool isWinner(std::size_t seat) const;
    bool haveWeWon() const;

private:
    const TournamentReport& report;
};
