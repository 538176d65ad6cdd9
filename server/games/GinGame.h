#pragma once
#include "server/games/CardGame.h"
#include "server/games/GinMelds.h"

namespace server {

/** A game of Gin Rummy. It has several rounds and ends when one of the two players has reached the number
 * of points that was chosen for the table. */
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

    /** True at the beginning of a round, when each player may take the open card or pass. During this
     * time, nobody may take from the stock. */
    bool isPassingRound() const { return isPlaying && !hasTaken && turn <= 2 && passes == turn - 1; }
    void pass(int missesLeft = 0);

    /** Ends the round with the discard `dropped`. `own` contains the other cards of the player whose turn it
     * is. If all 11 cards form melds (a big gin), `own` contains `dropped`, too. */
    void finish(const Card& dropped, const GinLayout& own);
    /** Adds 1 to a number in the player's profile, for example to their knocks. Does nothing if a computer
     * player has taken over the seat. */
    void count(int Player::*deeds, int of) const;
    /** Adds the points to a winner, if there is one, and ends the round or the game. */
    void settle(Message& result, int winner, int points, double nextRoundIn);

    int knockLimit = 0;  // the highest deadwood for a knock; 0: only gin ends a round
    int passes = 0;
};

}  // namespace server
