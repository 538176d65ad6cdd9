#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** One place in the ranking of the players who have played the most games today. The row shows the player and
 * the prize. If no player has this place yet, it shows only the prize. */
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
