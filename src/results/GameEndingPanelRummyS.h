#pragma once
#include "model/GameEndings.h"
#include "results/GameResult.h"

/**
 * Shows the score of Rummy 500 after each round. Each player has a column. Each round
 * has a row, with a button for its details. After the last round, the panel also
 * shows the gold that each player has won or lost.
 */
class GameEndingPanelRummyS : public GameResult {
public:
    explicit GameEndingPanelRummyS(RummyGameEnding ending);

protected:
    void initialize() override;
    void close() override;
    void playerClosed() override;

private:
    struct Column {
        int seat;
        double left;
    };
    std::vector<int> seatsInOrder() const;
    double columnsEnd() const;
    bool isWinningSeat(int seat) const;

    void addOutcome();
    void addColumns();
    void addRounds();
    Ref<Control> roundRow(int round);
    /** `addTotals` and `addGold` add a row at `top` and return the top of the next row. */
    double addTotals(double top);
    double addGold(double top);
    void addLevel(double top);

    RummyGameEnding ending;
    double boardLeft, boardWidth;
    std::vector<Column> columns;
};
