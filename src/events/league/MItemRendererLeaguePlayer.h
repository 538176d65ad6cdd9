#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A player's row in the table of the weekly league, with the place, zone, winnings and reward. */
class MItemRendererLeaguePlayer : public MItemRendererBase {
public:
    /** Design units, without the mark that is drawn to the left of our own row. */
    static constexpr Size size{841, 98};
    static constexpr double markWidth = 15;

    /** With `useIndividualAvatar`, the row loads the player's picture itself. Our own row below the list
     * needs this: we are also in the list, and the shared picture can be shown only once. */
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
