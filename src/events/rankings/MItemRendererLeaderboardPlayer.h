#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A row for one of the richest players in Pişti. It is as wide as its list. */
class MItemRendererLeaderboardPlayer : public MItemRendererBase {
public:
    /** Design units. */
    static constexpr double height = 80;

    explicit MItemRendererLeaderboardPlayer(double width);

protected:
    void initialize() override;
    void commitData() override;

private:
    Ref<Scale9Image> ground;
    FittedText placeLabel, nameLabel;
    FramedAvatar face;
    GoldAmount gold;
};
