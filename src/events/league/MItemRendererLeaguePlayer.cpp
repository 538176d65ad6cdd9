#include "events/league/MItemRendererLeaguePlayer.h"

#include "events/league/League.h"
#include "model/OurPlayer.h"
#include "ui/DesignUnits.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr double middle = 48;
constexpr Rectangle markPlace{-15, 0, 14, 98}, zonePlace{0, 0, 23, 98}, topPlaceMedal{36, 14, 70, 70},
    facePlace{122, 14, 70, 70};
constexpr Color ownLight = 0x5E93E6;
constexpr double ownLightAlpha = 0.45;
constexpr double winningsLeft = 410, rewardLeft = 606, rewardTop = 24;
constexpr double medalHeight = 50, beforeReward = 54, besideMedal = 60, besideMedalIfLong = 50;
constexpr double longReward = 999'999;

}  // namespace

MItemRendererLeaguePlayer::MItemRendererLeaguePlayer(bool useIndividualAvatar)
    : useIndividualAvatar(useIndividualAvatar) {
    resizeTo(size);
}

void MItemRendererLeaguePlayer::initialize() {
    MItemRendererBase::initialize();
    const Rectangle whole{0, 0, size.width, size.height};
    addPicture(*this, Assets::grayArea06, whole);
    ownFace = addPicture(*this, Assets::secondBkgWideHighlight, whole);
    ownFace->setColor(ownLight);
    ownFace->setAlpha(ownLightAlpha);
    ownMark = addPicture(*this, Assets::rowLightGreen, markPlace);
    zone = addPicture(*this, Assets::leagueGreenZone, zonePlace);
    topPlace = addPicture(*this, Assets::medal1, topPlaceMedal);
    placeLabel = FittedText(*this, {36, middle, 70}, {.sizes = {28, 22}});
    face = FramedAvatar(*this, facePlace,
                        useIndividualAvatar ? FramedAvatar::Picture::own : FramedAvatar::Picture::lent);
    nameLabel = FittedText(*this, {206, middle, 190}, {.sizes = {22, 18}, .align = TextAlign::left});
    winnings = GoldAmount(*this, {winningsLeft, middle});
    reward = GoldAmount(*this, {rewardLeft, middle}, {.width = 130});
}

void MItemRendererLeaguePlayer::commitData() {
    const auto row = data<LeaguePlayer>();
    if (!row) return;

    const auto choose = [&row](const auto& green, const auto& blue, const auto& red) {
        return getTex(row->leagueIsGreen ? green : row->leagueIsBlue ? blue : red);
    };
    const bool isOurs = row->player->facebookID == OurPlayer::us.facebookID;
    ownFace->setVisible(isOurs);
    ownMark->setVisible(isOurs);
    ownMark->setTexture(choose(Assets::rowLightGreen, Assets::rowLightBlue, Assets::rowLightRed));
    zone->setTexture(choose(Assets::leagueGreenZone, Assets::leagueBlueZone, Assets::leagueRedZone));

    const engine::TextureRef* medals[] = {&Assets::medal1, &Assets::medal2, &Assets::medal3};
    const auto place = static_cast<std::size_t>(row->leaderBoardId);
    const bool isOnTop = place < std::size(medals);
    topPlace->setVisible(isOnTop);
    if (isOnTop) topPlace->setTexture(getTex(*medals[place]));
    placeLabel.show(isOnTop ? "" : std::to_string(place + 1));

    face.show(row->player);
    nameLabel.show(row->player->facebookName);
    winnings.show(League::getGoldText(row->leagueEarnings));
    reward.setVisible(row->leagueRewardGold > 0);
    reward.show(League::getGoldText(row->leagueRewardGold));
    showMedal(row->leagueMedalLevel);
    const double beside = row->leagueRewardGold > longReward ? besideMedalIfLong : besideMedal;
    reward.moveTo({rewardLeft + (row->leagueMedalLevel >= 0 ? beside : 0), middle});
}

void MItemRendererLeaguePlayer::showMedal(int level) {
    if (level == rewardMedalImageLevel) return;
    rewardMedalImageLevel = level;
    if (rewardMedal) rewardMedal->dispose();
    if (level < 0) return;
    rewardMedal = add(LeagueSigns::getMedalImage(level, medalHeight));
    rewardMedal->moveTo({rewardLeft + besideMedal - beforeReward, rewardTop});
}
