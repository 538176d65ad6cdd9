#include "ui/players/LeagueSigns.h"

#include "assets/Assets.h"
#include "texts/Storage.h"

namespace {

struct League {
    const char* name;
    Color color;
    const engine::TextureRef *star, *smallStar, *medal;
};

constexpr League leagues[] = {
    {"Bronze", 0xFAA54A, &Assets::star_01, &Assets::starSmall_01, &Assets::medal_01},
    {"Silver", 0x95A7AD, &Assets::star_02, &Assets::starSmall_02, &Assets::medal_02},
    {"Gold2", 0xFFD700, &Assets::star_03, &Assets::starSmall_03, &Assets::medal_03},
    {"Emerald", 0x92C59A, &Assets::star_04, &Assets::starSmall_04, &Assets::medal_04},
    {"Ruby", 0xE33C77, &Assets::star_05, &Assets::starSmall_05, &Assets::medal_05},
    {"Diamond", 0x2792ED, &Assets::star_06, &Assets::starSmall_06, &Assets::medal_06}};

const League& leagueOf(int level) {
    return leagues[level >= 0 && level < int(std::size(leagues)) ? level : int(std::size(leagues)) - 1];
}

}  // namespace

const std::string& LeagueSigns::getLeagueNameOnly(int level) {
    return Storage::getValue(leagueOf(level).name);
}

std::string LeagueSigns::getLeagueString(int level) {
    return getLeagueNameOnly(level) + " " + Storage::getValue("League2");
}

std::string LeagueSigns::getLeagueMedalString(int level) {
    return getLeagueNameOnly(level) + " " + Storage::getValue("Medal");
}

Color LeagueSigns::getLeagueColor(int level) { return leagueOf(level).color; }

Ref<Image> LeagueSigns::getStarImage(int level) { return make<Image>(getTex(*leagueOf(level).star)); }

Ref<Image> LeagueSigns::getSmallStarImage(int level) {
    return make<Image>(getTex(*leagueOf(level).smallStar));
}

Ref<Image> LeagueSigns::getMedalImage(int level, double height) {
    const auto image = make<Image>(getTex(*leagueOf(level).medal));
    image->fitHeight(height);
    return image;
}
