#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** One of our last games: against whom, and what it won for the league. */
class MItemRendererWinningPlayer : public MItemRendererBase {
public:
    /** Design units. */
    static constexpr Size size{640, 75};

    MItemRendererWinningPlayer();

protected:
    void initialize() override;
    void commitData() override;

private:
    FramedAvatar face;
    FittedText nameLabel, rematchLabel;
    GoldAmount winnings;
};
