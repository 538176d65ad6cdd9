#pragma once
#include "model/GameEndings.h"
#include "results/ResultPanel.h"

/** The result of a game of 101: each player's rank, points and gold. */
class GameEndingPanel101S : public ResultPanel {
public:
    explicit GameEndingPanel101S(GameEnding101 ending) : ending(std::move(ending)) {}

protected:
    void initialize() override;
    void close() override;
    void playerClosed() override;

private:
    void addTitleOfOurResult();
    /** The seats in the order of their rows: winners first. Among equal results, fewer points come first. */
    std::vector<std::size_t> seatsInOrder() const;
    void addSeatRows();

    GameEnding101 ending;
};
