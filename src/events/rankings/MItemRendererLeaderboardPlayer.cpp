/*
 * Draws a row with place, face, name and gold, whose layout follows from the width given to the
 * constructor. initialize() decides once between one line and two, so a row can't adapt to another
 * width later and has to be replaced. commitData() then fills the parts from a RankedPlayer and
 * chooses the background by the place.
 */
#include "events/rankings/MItemRendererLeaderboardPlayer.h"

#include "model/ListedPlayers.h"
#include "ui/DesignUnits.h"

namespace {

// Design units
constexpr double middle = 39, endWidth = 58;
constexpr Rectangle facePlace{72, 12, 54, 54};
constexpr double nameLeft = 138, goldFromRight = 140, besideName = 8;
/** In a row that is narrower than this, as on phones, the name is above the gold instead of beside it. */
constexpr double leastWidthOfOneLine = 400, upperLine = 26, lowerLine = 54;
/** The width of the coloured end of the row's picture, in pixels. This part isn't stretched. */
constexpr double endPixels = 105;
// Only the 740 pixels to the right of the coloured end are stretched. The end is scaled by 58/105,
// so it is 58 units wide, exactly as wide as the label with the place that is centred on it.
constexpr Rectangle stretched{endPixels, 1, 740, 114};
constexpr double shortenedFrom = 1'000'000;

}  // namespace

MItemRendererLeaderboardPlayer::MItemRendererLeaderboardPlayer(double width) { resizeTo({width, height}); }

void MItemRendererLeaderboardPlayer::initialize() {
    MItemRendererBase::initialize();
    const double right = ownWidth();
    ground = add(make<Scale9Image>(getTex(Assets::otherBkg), stretched, endWidth / endPixels));
    ground->resizeTo({right, height});
    placeLabel = FittedText(*this, {0, middle, endWidth}, {.sizes = {32, 20}});
    face = FramedAvatar(*this, facePlace, FramedAvatar::Picture::lent);
    const bool isOneLine = right >= leastWidthOfOneLine;
    // In a row of 787 units, the gold starts at 647 and the name has 501 units. In a row of 330
    // units, the gold starts at 138 below the name, which then has 184 units.
    const double goldLeft = isOneLine ? right - goldFromRight : nameLeft;
    nameLabel = FittedText(
        *this,
        {nameLeft, isOneLine ? middle : upperLine, (isOneLine ? goldLeft : right) - nameLeft - besideName},
        {.sizes = {16, 12}, .align = TextAlign::left});
    gold = GoldAmount(*this, {goldLeft, isOneLine ? middle : lowerLine},
                      {.sizes = {16, 12}, .coin = 26, .gap = 6, .width = 100});
}

void MItemRendererLeaderboardPlayer::commitData() {
    const auto row = data<RankedPlayer>();
    if (!row) return;
    const engine::TextureRef* grounds[] = {&Assets::firstBkg, &Assets::secondBkg, &Assets::thirdBkg,
                                           &Assets::otherBkg};
    // Places 0, 1 and 2 have backgrounds of their own. The limit gives all later places the last
    // one and keeps the index inside the array.
    ground->setTexture(getTex(*grounds[std::clamp(row->leaderBoardId, 0, int(std::size(grounds)) - 1)]));
    placeLabel.show(std::to_string(row->leaderBoardId + 1));
    face.show(row->player);
    nameLabel.show(row->player->facebookName);
    gold.show(Tools::getShortedThousandNumberedString(row->player->point, shortenedFrom));
}
