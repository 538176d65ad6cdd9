#include "events/league/LeagueFinalizedPanel.h"

#include "events/league/LeagueStar.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/GoldAmount.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr Rectangle insideOfGround{33, 16, 1213, 684};
constexpr Rectangle starBox{477, 73, 326, 269};
constexpr Point starMiddle{640, 188};
constexpr double raysSide = 210, starSide = 160, lightSide = 900, lightAlpha = 0.55;
constexpr FittedText::Place leaguePlace{477, 302, 326};
constexpr Rectangle informationBox{219.5, 367, 841, 113}, zonePlace{219.5, 367, 23, 113};
constexpr FittedText::Place outcomePlace{242.5, 406, 795}, detailsPlace{242.5, 442, 795};
constexpr Rectangle continuePlace{477, 505, 326, 60};

constexpr Rectangle rewardsBox{219.5, 505, 841, 113}, shinePlace{442, 509.5, 104, 104};
constexpr FittedText::Place rewardsCaption{252, 561.5, 200}, medalName{776, 561.5, 270};
constexpr Point goldPlace{469, 561.5}, medalPlace{702, 524};
constexpr double medalHeight = 75, shineAlpha = 0.8;
/** If we got no medal, the gold is moved to the right by `withoutMedal`, so that it is nearer to the middle.
 * An amount of at least `rich` is moved by `withoutMedalIfRich` instead. An amount of at least `veryRich` is
 * written in smaller letters. */
constexpr double withoutMedal = 120, withoutMedalIfRich = 130, rich = 100'000, veryRich = 1'000'000;

constexpr int topLeague = 5, noMedal = -1;

/** A small star that is drawn to the left and to the right of the new league's large star. `apart` is the
 * distance from the middle of the large star, and `middle` is the vertical position on the panel. */
struct Sparkle {
    double apart, middle, side, degrees;
};
constexpr Sparkle sparkles[] = {{212, 250, 66, 14}, {276, 190, 50, 22}, {322, 130, 36, 30}};

}  // namespace

LeagueFinalizedPanel::LeagueFinalizedPanel(const LeagueResult& result)
    : LeagueWindow(noDimming), result(result) {}

void LeagueFinalizedPanel::initialize() {
    LeagueWindow::initialize();
    if (result.leagueChange > 0) addCelebration();
    addNewLeague();
    addInformation();
    if (result.receivedMedalLevel != noMedal || result.gold > 0) {
        addRewards();
        addCross([this] { close(); });
    } else {
        const auto button = make<MButtonBlue>(continuePlace.width, continuePlace.height);
        button->setName("close result");
        button->setText(Storage::getValue("OkayCon"));
        add(button)->moveTo(continuePlace.corner());
        button->on(Event::triggered, this, [this] { close(); });
    }
    League::requestLeague();  // asks for the table of the new week
}

void LeagueFinalizedPanel::close() { screens().removeLeagueFinalizedPanel(this); }

void LeagueFinalizedPanel::addCelebration() {
    const auto light = addLayer(*this);
    light->setClip(insideOfGround);
    addPicture(*light, Assets::Shine, around(starMiddle, {lightSide, lightSide}))->setAlpha(lightAlpha);
    light->setTouchable(false);
    for (const auto& [apart, middle, side, degrees] : sparkles) {
        for (const int beside : {-1, 1}) {
            const auto sparkle = add(make<Image>(getTex(Assets::star7)));
            sparkle->resizeTo({side, side});
            sparkle->alignPivot();
            sparkle->moveTo({starMiddle.x + beside * apart, middle});
            sparkle->setRotation(beside * degrees * std::numbers::pi / 180);
        }
    }
}

void LeagueFinalizedPanel::addNewLeague() {
    addPicture(*this, Assets::grayArea07, starBox);
    const auto star = add(make<LeagueStar>(starMiddle, raysSide, starSide));
    star->show(result.level);
    write(*this, leaguePlace, {.sizes = {28, 22}, .color = LeagueSigns::getLeagueColor(result.level)},
          LeagueSigns::getLeagueString(result.level));
}

void LeagueFinalizedPanel::addInformation() {
    addPicture(*this, Assets::grayArea06, informationBox);
    const auto& zone = result.leagueChange > 0   ? Assets::leagueGreenZone
                       : result.leagueChange < 0 ? Assets::leagueRedZone
                                                 : Assets::leagueBlueZone;
    addPicture(*this, zone, zonePlace);
    write(*this, outcomePlace, {.sizes = {22, 16}}, outcome());
    write(*this, detailsPlace, {.sizes = {22, 16}}, details());
}

std::string LeagueFinalizedPanel::outcome() const {
    if (result.leagueChange > 0) return Storage::getValue("LeagueCongrats");
    if (result.leagueChange < 0) return Storage::getValue("LeagueDown");
    return Storage::getValue(result.level == topLeague ? "LeagueTopRemain" : "LeagueRemain");
}

std::string LeagueFinalizedPanel::details() const {
    if (result.isInstant)
        return Storage::fill("LeagueInstantComplete", {League::getGoldText(result.instantWinningsRequired)});
    const std::string place = std::to_string(std::int64_t{result.position} + 1);
    return Storage::fill("LeagueFinals", {place, League::getGoldText(result.winnings)});
}

void LeagueFinalizedPanel::addRewards() {
    const int level = result.receivedMedalLevel;
    const bool hasMedal = level != noMedal;
    addPicture(*this, Assets::grayArea06, rewardsBox);
    const auto rewards = addLayer(*this);
    if (!hasMedal) rewards->setX(result.gold >= rich ? withoutMedalIfRich : withoutMedal);
    write(*rewards, rewardsCaption, {.sizes = {25, 18}, .align = TextAlign::right},
          Storage::getValue("Rewards") + ":");
    addPicture(*rewards, Assets::Shine, shinePlace)->setAlpha(shineAlpha);
    GoldAmount(*rewards, goldPlace,
               {.sizes = {result.gold >= veryRich ? 28.0 : 34.0, 18}, .coin = 50, .gap = 12, .width = 165})
        .show(League::getGoldText(result.gold));
    if (!hasMedal) return;
    rewards->add(LeagueSigns::getMedalImage(level, medalHeight))->moveTo(medalPlace);
    write(*rewards, medalName,
          {.sizes = {25, 18}, .color = LeagueSigns::getLeagueColor(level), .align = TextAlign::left},
          LeagueSigns::getLeagueMedalString(level));
}
