#include "events/league/LeagueFinalizedPanel.h"

#include "events/league/LeagueStar.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/GoldAmount.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr Rectangle groundPlace{21.5, 3, 1237, 714}, insideOfGround{33, 16, 1213, 684};
constexpr Rectangle starBox{477, 73, 326, 269}, informationBox{219.5, 367, 841, 113},
    rewardsBox{219.5, 505, 841, 113}, zonePlace{219.5, 367, 23, 113};
constexpr Point starMiddle{640, 188};
constexpr double raysSide = 210, starSide = 160;
constexpr double lightSide = 900, lightAlpha = 0.55;
constexpr double leagueMiddle = 302, outcomeMiddle = 406, detailsMiddle = 442, rewardsMiddle = 561.5;
constexpr double withoutMedal = 120, withoutMedalIfRich = 130, rich = 100'000, veryRich = 1'000'000;
constexpr Point closePlace{1170, 32}, continuePlace{477, 505};
constexpr Size continueSize{326, 60};
constexpr double medalHeight = 75;
constexpr int topLeague = 5, noMedal = -1;

/** The small stars beside the new league: from its middle, and how large and tilted. */
struct Sparkle {
    double apart, middle, side, degrees;
};
constexpr Sparkle sparkles[] = {{212, 250, 66, 14}, {276, 190, 50, 22}, {322, 130, 36, 30}};

}  // namespace

LeagueFinalizedPanel::LeagueFinalizedPanel(const LeagueResult& result)
    : EventPanel(noDimming), result(result) {}

void LeagueFinalizedPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::Banner2, groundPlace);
    if (result.leagueChange > 0) addCelebration();
    addNewLeague();
    addInformation();
    if (result.receivedMedalLevel != noMedal || result.gold > 0) {
        addRewards();
        addCloseButton(closePlace, [this] { close(); });
    } else {
        const auto button = make<MButtonBlue>(continueSize.width, continueSize.height);
        button->setName("close result");
        button->setText(Storage::getValue("OkayCon"));
        add(button)->moveTo(continuePlace);
        button->on(Event::triggered, this, [this] { close(); });
    }
    League::requestLeague();  // the new week's table
}

void LeagueFinalizedPanel::close() { LogicClass::mainClass->removeLeagueFinalizedPanel(this); }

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
    const auto star = add(make<LeagueStar>(raysSide, starSide));
    star->moveTo({starMiddle.x - raysSide / 2, starMiddle.y - raysSide / 2});
    star->show(result.level);
    write(*this, {starBox.x, leagueMiddle, starBox.width},
          {.sizes = {28, 22}, .color = LeagueSigns::getLeagueColor(result.level)},
          LeagueSigns::getLeagueString(result.level));
}

void LeagueFinalizedPanel::addInformation() {
    addPicture(*this, Assets::grayArea06, informationBox);
    const auto& zone = result.leagueChange > 0   ? Assets::leagueGreenZone
                       : result.leagueChange < 0 ? Assets::leagueRedZone
                                                 : Assets::leagueBlueZone;
    addPicture(*this, zone, zonePlace);
    const double left = zonePlace.right(), width = informationBox.right() - left - zonePlace.width;
    write(*this, {left, outcomeMiddle, width}, {.sizes = {22, 16}}, outcome());
    write(*this, {left, detailsMiddle, width}, {.sizes = {22, 16}}, details());
}

std::string LeagueFinalizedPanel::outcome() const {
    if (result.leagueChange > 0) return Storage::getValue("LeagueCongrats");
    if (result.leagueChange < 0) return Storage::getValue("LeagueDown");
    return Storage::getValue(result.level == topLeague ? "LeagueTopRemain" : "LeagueRemain");
}

std::string LeagueFinalizedPanel::details() const {
    if (result.isInstant)
        return Storage::getValue("LeagueInstantCompleteP1") +
               League::getGoldText(result.instantWinningsRequired) +
               Storage::getValue("LeagueInstantCompleteP2");
    const std::string place = std::to_string(std::int64_t{result.position} + 1);
    const std::string winnings = League::getGoldText(result.winnings);
    if (PersistentData::getLanguage() == PersistentData::languageStringTR)
        return Storage::getValue("LeagueFinalsTR_P1") + winnings + Storage::getValue("LeagueFinalsTR_P2") +
               place + Storage::getValue("LeagueFinalsTR_P3");
    return Storage::getValue("LeagueFinalsP1") + place + Storage::getValue("LeagueFinalsP2") + winnings +
           Storage::getValue("LeagueFinalsP3");
}

void LeagueFinalizedPanel::addRewards() {
    const bool hasMedal = result.receivedMedalLevel != noMedal;
    const double right = hasMedal ? 0 : result.gold >= rich ? withoutMedalIfRich : withoutMedal;
    addPicture(*this, Assets::grayArea06, rewardsBox);
    write(*this, {252 + right, rewardsMiddle, 200}, {.sizes = {25, 18}, .align = TextAlign::right},
          Storage::getValue("Rewards") + ":");
    addPicture(*this, Assets::Shine, around({494 + right, rewardsMiddle}, {104, 104}))->setAlpha(0.8);
    GoldAmount(*this, {469 + right, rewardsMiddle},
               {.sizes = {result.gold >= veryRich ? 28.0 : 34.0, 18}, .coin = 50, .gap = 12, .width = 165})
        .show(League::getGoldText(result.gold));
    if (!hasMedal) return;
    const int level = result.receivedMedalLevel;
    add(LeagueSigns::getMedalImage(level, medalHeight))->moveTo({702, 524});
    write(*this, {776, rewardsMiddle, 270},
          {.sizes = {25, 18}, .color = LeagueSigns::getLeagueColor(level), .align = TextAlign::left},
          LeagueSigns::getLeagueMedalString(level));
}
