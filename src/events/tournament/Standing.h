#pragma once
#include "model/GameEndings.h"

/** What a tournament's report means: who is through, and where we stand. */
class Standing {
public:
    static constexpr std::size_t tableCount = 4, finalSeats = 4;

    explicit Standing(const TournamentReport& report) : report(report) {}

    /** Who played the first round at that table; the list may end before. */
    std::vector<std::shared_ptr<Player>> playersOf(std::size_t table) const;
    bool isFinalist(const Player& player) const;
    /** Somebody of that table is in the final. */
    bool isDecided(std::size_t table) const;
    /** Nobody, if no player of the first round has that account. */
    std::shared_ptr<Player> finalistAt(std::size_t seat) const;

    bool isOurTableDecided() const;
    bool areWeInTheFinal() const;
    bool isFinalFull() const;
    /** The final is over, and this seat hasn't lost it. */
    bool isWinner(std::size_t seat) const;
    bool haveWeWon() const;

private:
    const TournamentReport& report;
};
