#pragma once
#include <array>

#include "server/games/Game.h"
#include "server/games/GameRounds.h"
#include "server/games/OkeyBot.h"

namespace server {

/** A game of Okey. What persons and bots do goes through the same checks and the same steps. */
class OkeyGame : public Game {
public:
    using Game::Game;

    void begin() override;
    void move(int seat, int code, const Fields& move) override;
    void seatChangedHands(int seat) override;
    void tellState(const Player& player, int seat) const override;

private:
    enum Area { pileArea = 2, discardArea = 3 };
    struct Hand {
        std::vector<OkeyTile> tiles;
        std::vector<OkeyTile> discards;
        bool onlyPairs = false;
        bool showedIndicator = false;
    };

    // What a seat may ask for
    void askToTake(int seat, int area);
    void askToDiscard(int seat, int set);
    void askToFinish(int seat, const Fields& move);
    void goDouble(int seat);
    void showIndicator(int seat);

    // What then happens
    void deal();
    void startTurn(int seat);
    void take(int area);
    void discard(OkeyTile tile, int missesLeft = 0);
    void finish(const OkeyTile& dropped, const std::vector<OkeyGroup>& groups);
    void endWithoutWinner();
    void end(const Message& result, const GameRounds::Outcome& outcome);

    void playBot() override;
    void runOutOfTime() override;

    Hand& handOf(int seat) { return hands[static_cast<std::size_t>(seat)]; }
    const Hand& handOf(int seat) const { return hands[static_cast<std::size_t>(seat)]; }
    int left() const;
    int bonusFor(bool withOkey, bool afterGoingDouble) const;

    std::array<Hand, 4> hands;
    std::vector<OkeyTile> pile;  // the next one last
    int indicator = 0;
    int okey = 0;
    int turn = 1;
    int seat = 0;  // whose turn it is
    bool hasTaken = true;
    bool onlyPile = false;
};

}  // namespace server
