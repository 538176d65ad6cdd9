#pragma once
#include "server/games/GameRounds.h"
#include "server/games/OkeyBot.h"
#include "server/games/TileGame.h"

namespace server {

/** A game of Okey. The server checks the moves of people first. Then they are carried out by the same
 * functions as the moves of computer players. */
class OkeyGame : public TileGame {
public:
    using TileGame::TileGame;

    void move(int asking, int code, const Fields& move) override;
    void tellState(const Player& player, int seat) const override;

private:
    /** The announcements that a player has made about their hand. */
    struct Told {
        bool onlyPairs = false;
        bool showedIndicator = false;
    };

    int handSize() const override { return 14; }
    void turnBegins() override;
    void moveInTurn(int code, const Fields& move) override;
    void playBot() override;
    void endWithoutWinner() override;

    // These functions handle the requests of players. Each request is checked before it is carried out.
    void askToTake(int area);
    void askToDiscard(int set);
    void askToFinish(const Fields& move);
    void goDouble(int asking);
    void showIndicator(int asking);

    // These functions end the game.
    void finish(const OkeyTile& dropped, const std::vector<OkeyGroup>& groups);
    void end(const Message& result, const GameRounds::Outcome& outcome);

    Told& toldBy(int each) { return told[static_cast<std::size_t>(each)]; }
    const Told& toldBy(int each) const { return told[static_cast<std::size_t>(each)]; }
    int bonusFor(bool withOkey, bool afterGoingDouble) const;

    std::array<Told, 4> told;
    bool onlyPile = false;
};

}  // namespace server
