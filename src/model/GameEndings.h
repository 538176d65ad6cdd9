#pragma once
#include <array>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "model/Card.h"
#include "model/Tile.h"

class Player;

/** The winner, their partner, and whoever has gold of it: what a robot wins for somebody who has left goes to
 * those who stayed. */
inline bool hasWon(int seat, int winner, bool areTeams, std::span<const int> earnings) {
    const auto own = static_cast<std::size_t>(seat);
    const bool isPaid = own < earnings.size() && earnings[own] > 0;
    return isPaid || seat == winner || (areTeams && seat % 2 == winner % 2);
}

/** How a hand of Okey ended: what its result panel shows. */
struct OkeyGameEnding {
    /** 0 the tiles ran out, 1 somebody finished. */
    int endingType = -1;
    /** Who finished. */
    int clientSeat = -1;
    std::optional<Tile> droppedTile, jokerTile;
    /** The finisher's hand in its groups, and the kind of each group. */
    std::vector<Tile> solution;
    std::vector<int> solutionTypes;
    std::array<int, 4> earnings{};
    int tableID = -1;
    /** One entry a seat; none where nobody sits. */
    std::vector<std::shared_ptr<Player>> players;
    int mySeat = 0;
    int bonusEarnings = 0;
    bool isDoubleFinish = false, isOkeyFinish = false, isTeamGame = false, isPotGame = false;
};

/** How a game of 101 ended. All lists are by the server's seats. */
struct GameEnding101 {
    // As the server writes them
    static constexpr int won = 87, second = 50, tied = 84, lost = 76;

    std::array<int, 4> finalPoints{}, results{}, earnings{};
    int bonusEarnings = 0;
    int tableID = -1;
    std::vector<std::shared_ptr<Player>> players;
    int mySeat = 0;
    bool isDoubleFinish = false, isOkeyFinish = false, isTeamGame = false, isPotGame = false,
         isQuickGame = false;
};

/** The score of a game of Rummy 500 after a round. */
struct RummyGameEnding {
    template <class T>
    using ByRoundAndSeat = std::vector<std::vector<T>>;

    bool isGameCompleted = false;
    std::array<int, 4> totalPoints{};
    int roundAmount = 0;
    ByRoundAndSeat<int> meldPoints, negativePoints;
    ByRoundAndSeat<std::vector<Card>> remainingCards;
    /** 0 too many rounds, 1 somebody won. Like winner and earnings only for a completed game. */
    int endingType = -1;
    int winnerSeat = -1;
    std::array<int, 4> earnings{};
    std::vector<std::shared_ptr<Player>> players;
    int mySeat = 0;
    bool isTeamGame = false, isQuickGame = false;
};

/** How a round of Gin ended that somebody finished. */
struct GinGameEnding {
    /** The finisher knocked and won, knocked and lost, or went gin or big gin. */
    enum class Kind { knock, undercut, gin, bigGin };
    struct Hand {
        std::vector<std::vector<Card>> melds;
        /** Before lay-offs. */
        std::vector<Card> deadwood;
        /** After them. */
        int deadwoodPoints = 0;
    };
    /** A card of the other player that joins a meld of the finisher. */
    struct LayOff {
        Card card;
        int meld = -1;
        /** Else in front. */
        bool isAtEnd = false;
    };

    Kind kind = Kind::knock;
    int finisherSeat = 0, roundWinnerSeat = 0, mySeat = 0;
    Hand finisher, other;
    /** The finisher's last discard; the hand may still hold it. */
    Card dropped;
    std::vector<LayOff> layOffs;
    int bonus = 0;
    /** By seat, as all below. */
    std::array<int, 2> scoresBefore{}, scoresAfter{};
    std::vector<std::shared_ptr<Player>> players;
    bool isGameCompleted = false;
    /** Only of a completed game. */
    std::array<int, 2> earnings{};
};

/** How a tournament stands, as its results panel shows it. */
struct TournamentReport {
    int tournamentIndex = -1;
    /** Table after table. */
    std::vector<std::shared_ptr<Player>> playersLevel1;
    int eachTablePlayerAmount = 0;
    int playersRequiredForFinalTable = 0;
    bool isGameFinalized = false;
    /** Accounts of the finalists by seat. */
    std::vector<std::string> playerFIDsFinal;
    int winnerSeat = -1;
    std::vector<int> earnings;
};
