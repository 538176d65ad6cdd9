#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A row for one of our last games, with the opponent and what we won for the league. */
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
