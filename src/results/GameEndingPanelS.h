#pragma once
#include "model/GameEndings.h"
#include "results/ResultPanel.h"

/** After each hand of Okey: who won how much, and with which tiles. */
class GameEndingPanelS : public ResultPanel {
public:
    explicit GameEndingPanelS(OkeyGameEnding ending) : ending(std::move(ending)) {}

protected:
    void initialize() override;
    void close() override;

private:
    bool isFinishedByMove() const;
    /** The finisher's and, when partners play, that of the seat across. */
    bool isWinningSeat(int seat) const;
    void addTitleOfOurResult();
    void addSeatRows();
    void addHand();

    OkeyGameEnding ending;
};
