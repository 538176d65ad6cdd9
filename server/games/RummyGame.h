#pragma once
#include "server/games/CardGame.h"
#include "server/games/RummyMelds.h"

namespace server {

/** A game of Rummy 500: rounds until somebody, or a team, has the points that the table plays for. */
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

    /** What a player laid; throws unless it is the player's own and makes a meld. */
    RummyPlay readPlay(const Fields& move, const std::vector<Card>& cards) const;
    void lay(const RummyPlay& play);

    std::array<int, 4> pointsThisRound() const;
    /** With this round's melds. */
    int totalOf(int each) const override;
    void addHistory(Message& message) const;
    /** The winning seat: of a team, the partner with more points. */
    int winner() const;

    std::vector<RummyMeld> melds;
    std::vector<Round> rounds;
};

}  // namespace server
