#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A row of the ranking of the day's players with the most games. The place may still be free. */
class MItemRendererDailyTopPlayer : public MItemRendererBase {
public:
    /** Design units. */
    static constexpr Size size{850, 80};

    MItemRendererDailyTopPlayer();

protected:
    void initialize() override;
    void commitData() override;

private:
    FittedText placeLabel, nameLabel, gamesLabel, rewardLabel, chestLabel;
    FramedAvatar face;
    GoldAmount gold;
    Ref<Image> chest;
};
