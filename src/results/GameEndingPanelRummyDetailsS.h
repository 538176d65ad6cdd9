#pragma once
#include "model/GameEndings.h"
#include "results/GameResult.h"

/**
 * The details of one round of Rummy 500: each player's points for melds, penalty points and remaining
 * cards. A button on the score panel opens them.
 */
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
