#pragma once
#include <array>

#include "results/GameResult.h"
#include "results/GinHandRow.h"
#include "results/LitSign.h"

/**
 * Shows step by step how a round of Gin ended: the cards fly in, the opponent's cards are laid off,
 * the deadwood is added up, and the winner gets the points. After the last round, the panel also
 * shows the gold that each player has won or lost.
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

    /** One half of the panel: the opponent's hand is in the upper half, ours is in the lower one. */
    struct Side {
        int seat;
        GinGameEnding::Hand hand;
        std::optional<GinHandRow> row;
        Ref<Bubble> score, deadwood;
    };

    // Functions that build the panel
    void addFrame(Side& side, double top);
    void addButtons();
    std::shared_ptr<Player> playerOf(int seat) const;

    // plan() sets the time of each step of the animation. The functions below it show the steps.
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
