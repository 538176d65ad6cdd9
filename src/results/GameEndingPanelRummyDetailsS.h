#pragma once
#include "model/GameEndings.h"
#include "results/GameResult.h"

/** One round of Rummy 500: what each player melded, was charged and still held. Opened from the score. */
class GameEndingPanelRummyDetailsS : public GameResult {
public:
    GameEndingPanelRummyDetailsS(int round, RummyGameEnding ending);

protected:
    void initialize() override;
    void close() override;

private:
    void addPlayer(int seat, double top);
    void addCards(const std::vector<Card>& cards, double left, double top);

    int round;
    RummyGameEnding ending;
};
