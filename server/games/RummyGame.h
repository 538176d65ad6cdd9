#pragma once
#include "server/games/CardGame.h"
#include "server/games/RummyMelds.h"

namespace server {

/** A game of Rummy 500. It has several rounds and ends when a player or a team has reached the number of
 * points that was chosen for the table. */
class RummyGame : public CardGame {
public:
    using CardGame::CardGame;

    void tellState(const Player& player, int own) const override;

private:
    struct Round {
        std::array<int, 4> melded{};
        std::array<int, 4> penalty{};
        std::array<std::vector<Card>, 4> left;
    };

    int handSize() const override;
    bool hasJokers() const override { return table.rules.jokers != 0; }
    void roundBegins() override { melds.clear(); }
    void askToTake(const Fields& move) override;
    void askForMore(int code, const Fields& move) override;
    bool isRoundOver() const override { return handOf(seat).cards.empty() || stock.empty(); }
    void endRound() override;
    void playBot() override;

    /** Reads the cards that a player wants to lay. Throws BadPacket if a card isn't in `cards`, or if the
     * cards form no valid meld. */
    RummyPlay readPlay(const Fields& move, const std::vector<Card>& cards) const;
    void lay(const RummyPlay& play);

    std::array<int, 4> pointsThisRound() const;
    /** The player's total, including the points of this round's melds. */
    int totalOf(int each) const override;
    void addHistory(Message& message) const;
    /** The seat that has won the game, or `nobody`. If a team has won, this is the
     * partner with more points. */
    int winner() const;

    std::vector<RummyMeld> melds;
    std::vector<Round> rounds;
};

}  // namespace server
