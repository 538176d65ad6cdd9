#pragma once
#include "model/GameEndings.h"
#include "results/ResultPanel.h"

/** After each game of 101: who came where, with how many points, and what it brought. */
class GameEndingPanel101S : public ResultPanel {
public:
    explicit GameEndingPanel101S(GameEnding101 ending) : ending(std::move(ending)) {}

protected:
    void initialize() override;
    void close() override;
    void playerClosed() override;

private:
    void addTitleOfOurResult();
    /** The winners first, and few points before many. */
    std::vector<std::size_t> seatsInOrder() const;
    void addSeatRows();

    GameEnding101 ending;
};
