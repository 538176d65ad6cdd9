#pragma once
#include "server/games/CardGame.h"
#include "server/games/GinMelds.h"

namespace server {

/** A game of Gin Rummy: rounds until one of the two has the points that the table plays for. */
class GinGame : public CardGame {
public:
    using CardGame::CardGame;

    void move(int asking, int code, const Fields& move) override;
    void tellState(const Player& player, int own) const override;

private:
    int handSize() const override { return 10; }
    void roundBegins() override;
    void addToDeal(Message& deal) const override { deal.byte(knockLimit); }
    void askToTake(const Fields& move) override;
    void askForMore(int code, const Fields& move) override;
    bool isRoundOver() const override { return stock.size() <= 2; }
    void endRound() override;
    void playBot() override;
    void runOutOfTime() override;

    /** At first both may take the open card or pass, and the stock is closed. */
    bool isPassingRound() const { return isPlaying && !hasTaken && turn <= 2 && passes == turn - 1; }
    void pass(int missesLeft = 0);

    /** The cards of a big gin are all in melds, the dropped one too. */
    void finish(const Card& dropped, const GinLayout& own);
    /** In the player's profile, unless a robot plays for them. */
    void count(int Player::*deeds, int of) const;
    /** Adds the points to a winner, if there is one, and ends the round or the game. */
    void settle(Message& result, int winner, int points, double nextRoundIn);

    int knockLimit = 0;  // 0: only gin ends a round
    int passes = 0;
};

}  // namespace server
