#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A player's row in the week's league: place, winnings, zone and what the place earns. */
class MItemRendererLeaguePlayer : public MItemRendererBase {
public:
    /** Design units. The mark of our own row stands left of it. */
    static constexpr Size size{841, 98};
    static constexpr double markWidth = 15;

    /** Our own row below the list shows the same record as one in the list: it loads the face by itself. */
    explicit MItemRendererLeaguePlayer(bool useIndividualAvatar = false);

protected:
    void initialize() override;
    void commitData() override;

private:
    void showMedal(int level);

    const bool useIndividualAvatar;
    Ref<Image> ownFace, ownMark, zone, topPlace;
    FittedText placeLabel, nameLabel;
    FramedAvatar face;
    GoldAmount winnings, reward;
    Ref<Image> rewardMedal;
    int rewardMedalImageLevel = -1;
};
