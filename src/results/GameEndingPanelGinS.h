#pragma once
#include <array>

#include "results/GameResult.h"
#include "results/GinHandRow.h"
#include "results/LitSign.h"

/**
 * How a round of Gin ended, step by step: the hands fly in, what fits is laid off, the deadwood is counted
 * and the winner gets the points. After the last round it tells what the game brought.
 */
class GameEndingPanelGinS : public GameResult {
public:
    explicit GameEndingPanelGinS(GinGameEnding ending);

protected:
    void initialize() override;
    void close() override;

private:
    using Bubble = GameEndingPanelGinScoreGroup;
    using Header = GameEndingPanelGinResultGroup;

    /** The other player above, we below. */
    struct Side {
        int seat;
        GinGameEnding::Hand hand;
        std::optional<GinHandRow> row;
        Ref<Bubble> score, deadwood;
    };

    // Building
    void addFrame(Side& side, double top);
    void addButtons();
    std::shared_ptr<Player> playerOf(int seat) const;

    // The show
    void plan();
    void layOff(const GinGameEnding::LayOff& move);
    void countDeadwood();
    void mergeCounts();
    void showDifference();
    void nameEnding();
    void showBonus();
    void showSum();
    void sendToWinner();
    void showScore();
    void showWhatGameBrought();

    template <class Sign, class... Arguments>
    Ref<Sign> signAt(Point middle, Arguments&&... arguments);
    Side& sideOf(int seat) { return sides[seat == sides[0].seat ? 0 : 1]; }

    GinGameEnding ending;
    std::array<Side, 2> sides;
    int layOffsMade = 0;
    Ref<Bubble> sum, bonus;
    Ref<Header> header;
};
