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

/** True for the winner, the winner's partner, and every player who has earned gold. If a computer player
 * wins in place of somebody who has left, the players who stayed get the gold. */
inline bool hasWon(int seat, int winner, bool areTeams, std::span<const int> earnings) {
    const auto own = static_cast<std::size_t>(seat);
    const bool isPaid = own < earnings.size() && earnings[own] > 0;
    return isPaid || seat == winner || (areTeams && seat % 2 == winner % 2);
}

/** The result of a game of Okey, as the result panel shows it. */
struct OkeyGameEnding {
    /** 0: no tiles were left to draw. 1: a player finished. */
    int endingType = -1;
    /** The seat of the player who finished. */
    int clientSeat = -1;
    std::optional<Tile> droppedTile, jokerTile;
    /** The finisher's tiles, ordered by groups. `solutionTypes` contains the kind of each group. */
    std::vector<Tile> solution;
    std::vector<int> solutionTypes;
    std::array<int, 4> earnings{};
    int tableID = -1;
    /** One entry for each seat, null if the seat is empty. */
    std::vector<std::shared_ptr<Player>> players;
    int mySeat = 0;
    int bonusEarnings = 0;
    bool isDoubleFinish = false, isOkeyFinish = false, isTeamGame = false, isPotGame = false;
};

/** The result of a game of 101. Each list has one entry for each seat. */
struct GameEnding101 {
    // The server's codes in `results`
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
    /** The reason why the game ended. 0: there were too many rounds. 1: a player won. `endingType`,
     * `winnerSeat` and `earnings` are only valid if `isGameCompleted` is true. */
    int endingType = -1;
    int winnerSeat = -1;
    std::array<int, 4> earnings{};
    std::vector<std::shared_ptr<Player>> players;
    int mySeat = 0;
    bool isTeamGame = false, isQuickGame = false;
};

/** The result of a round of Gin in which a player finished. */
struct GinGameEnding {
    /** `knock`: the finisher knocked and won. `undercut`: the finisher knocked and lost. `gin` and
     * `bigGin`: the finisher had no deadwood. */
    enum class Kind { knock, undercut, gin, bigGin };
    struct Hand {
        std::vector<std::vector<Card>> melds;
        /** The cards that belong to no meld, before the lay-offs. */
        std::vector<Card> deadwood;
        /** The points of the deadwood that is left after the lay-offs. */
        int deadwoodPoints = 0;
    };
    /** A card that the other player adds to one of the finisher's melds. */
    struct LayOff {
        Card card;
        int meld = -1;
        /** True if the card is added at the end of the meld, false if it is added in front. */
        bool isAtEnd = false;
    };

    Kind kind = Kind::knock;
    int finisherSeat = 0, roundWinnerSeat = 0, mySeat = 0;
    Hand finisher, other;
    /** The finisher's last discard. The cards in `finisher` may still include it. */
    Card dropped;
    std::vector<LayOff> layOffs;
    int bonus = 0;
    /** The total scores before and after this round, by seat. */
    std::array<int, 2> scoresBefore{}, scoresAfter{};
    std::vector<std::shared_ptr<Player>> players;
    bool isGameCompleted = false;
    /** The gold that each player wins or loses. Only valid if the game is completed. */
    std::array<int, 2> earnings{};
};

/** The current state of a tournament, as its results panel shows it. */
struct TournamentReport {
    int tournamentIndex = -1;
    /** The players at the tables of the first level, one table after the other. */
    std::vector<std::shared_ptr<Player>> playersLevel1;
    int eachTablePlayerAmount = 0;
    int playersRequiredForFinalTable = 0;
    bool isGameFinalized = false;
    /** The accounts of the finalists, by their seats at the final table. */
    std::vector<std::string> playerFIDsFinal;
    int winnerSeat = -1;
    std::vector<int> earnings;
};
