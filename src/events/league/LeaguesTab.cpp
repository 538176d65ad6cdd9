#include "events/league/LeaguesTab.h"

#include "events/league/League.h"
#include "texts/Storage.h"
#include "ui/GoldAmount.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr double firstLeague = 109, leagueStep = 180.4;
// Design units. x is measured from the left edge of a league's column
constexpr Rectangle starBox{0, 220, 160, 197}, rewardBox{0, 425, 160, 80}, rankBox{0, 513, 160, 49};
constexpr Rectangle shinePlace{5, 225, 150, 150}, starPlace{22, 242, 116, 116};
constexpr Rectangle lightAbove{0, 204, 160, 14}, lightBelow{0, 564, 160, 14};
constexpr FittedText::Place namePlace{0, 386, 160}, captionPlace{0, 446, 160}, rankPlace{0, 537, 160};
constexpr Point rewardMiddle{80, 480};

constexpr double shineAlpha = 0.4;

}  // namespace

void LeaguesTab::initialize() {
    for (std::size_t level = 0; level < League::table.topRewards.size(); ++level) addLeague(int(level));
}

void LeaguesTab::addLeague(int level) {
    const auto league = addLayer(*this);
    league->setX(inWholeUnits(firstLeague + level * leagueStep));
    const Color color = LeagueSigns::getLeagueColor(level);
    addPicture(*league, Assets::grayArea08, starBox);
    addPicture(*league, Assets::Shine, shinePlace)->setAlpha(shineAlpha);
    placed(league->add(LeagueSigns::getStarImage(level)), starPlace);
    write(*league, namePlace, {.sizes = {24, 18}, .color = color}, LeagueSigns::getLeagueNameOnly(level));

    addPicture(*league, Assets::grayArea09, rewardBox);
    write(*league, captionPlace, {.sizes = {18}, .color = paleText}, Storage::getValue("Reward"));
    GoldAmount reward(*league, {}, {.sizes = {20, 14}, .coin = 26, .gap = 6, .width = 120});
    reward.show(League::getGoldText(League::table.topRewards.at(std::size_t(level))));
    reward.centreOn(rewardMiddle);
    if (level == League::currentLevel) addOurRank(*league, color);
}

void LeaguesTab::addOurRank(Container& league, Color color) {
    addPicture(league, Assets::rowLightWhiteTop, lightAbove);
    if (League::currentRank < 0) return;  // we have no place in a table yet
    addPicture(league, Assets::grayArea10, rankBox);
    write(league, rankPlace, {.sizes = {20, 14}, .color = color},
          Storage::getValue("Rank") + " #" + std::to_string(League::currentRank + 1));
    addPicture(league, Assets::rowLightWhiteBottom, lightBelow);
}
