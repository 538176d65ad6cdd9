#pragma once
#include "model/GameEndings.h"
#include "results/ResultPanel.h"

/** The result of a game of Okey: the gold that each player has won or lost, and the winner's tiles. */
class GameEndingPanelS : public ResultPanel {
public:
    explicit GameEndingPanelS(OkeyGameEnding ending) : ending(std::move(ending)) {}

protected:
    void initialize() override;
    void close() override;

private:
    bool isFinishedByMove() const;
    /** Winners are the seat that finished the game, its partner in a team game, and every seat that got
     * gold. */
    bool isWinningSeat(int seat) const;
    void addTitleOfOurResult();
    void addSeatRows();
    void addHand();

    OkeyGameEnding ending;
};
