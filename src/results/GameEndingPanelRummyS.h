#pragma once
#include "model/GameEndings.h"
#include "results/GameResult.h"

/**
 * The score of a game of Rummy 500 after each round: a column a player, a row a round with a button for its
 * details, and below them what the game brought, once it is over.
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
    /** Each returns where the next row begins. */
    double addTotals(double top);
    double addGold(double top);
    void addLevel(double top);

    RummyGameEnding ending;
    double boardLeft, boardWidth;
    std::vector<Column> columns;
};
