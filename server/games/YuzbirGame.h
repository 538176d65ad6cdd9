#pragma once
#include <set>

#include "server/games/GameRounds.h"
#include "server/games/TileGame.h"
#include "server/games/YuzbirTurn.h"

namespace server {

/** A game of 101. The client sends all melds and added tiles of a turn together with the
 * discard that ends the turn. */
class YuzbirGame : public TileGame {
public:
    using TileGame::TileGame;

    void begin() override;
    void tellState(const Player& player, int own) const override;

private:
    /** The state of a request for the left neighbour's discard. Players get this tile only if they
     * meld it in the same turn. */
    enum class LeftTake { none, asked, given, refused };
    struct Finish {
        OkeyTile dropped;
        bool withOkey = false;
        bool withPairs = false;
    };

    int handSize() const override { return 21; }
    void turnBegins() override;
    void moveInTurn(int code, const Fields& move) override;
    void endWithoutWinner() override;
    void playBot() override;

    // These functions handle the requests of the player whose turn it is.
    void askToTake(int area);
    void askForLeft();
    void announce(int code);
    void askToPlay(const std::vector<YuzbirStep>& steps);

    void play(const std::vector<YuzbirStep>& steps);
    void failToOpen(const OkeyTile& dropped);
    void drop(const OkeyTile& tile);
    void punish();

    void end(const std::optional<Finish>& finish);
    int finalPoints(int each, const std::optional<Finish>& finish) const;
    bool areTogether(int one, int other) const;
    const std::optional<YuzbirBoard::Opening>& openingOf(int each) const {
        return board.openings[static_cast<std::size_t>(each)];
    }

    YuzbirBoard board;
    std::array<int, 4> penalties{};
    LeftTake leftTake = LeftTake::none;
    /** The codes of the announcements that the player has already made in this turn. */
    std::set<int> announced;
};

}  // namespace server
