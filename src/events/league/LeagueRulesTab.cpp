#include "events/league/LeagueRulesTab.h"

#include "events/league/League.h"
#include "texts/Storage.h"

namespace {

// Design units
constexpr FittedText::Place howToRank{219, 142, 841}, whatZonesMean{219, 172, 841}, weeksEnd{219, 584, 841};
constexpr ParagraphLook textLook{.size = 18, .step = 30};
constexpr double zonesLeft = 494, greenTop = 282, blueTop = 367, redTop = 452;
// Design units, from the corner of a zone
constexpr Rectangle boxPlace{0, 0, 291, 75}, stripPlace{0, 0, 23, 75};
constexpr Rectangle facePlace{43, 13, 49, 49}, framePlace{38, 8, 59, 59};
constexpr FittedText::Place namePlace{112, 37, 170};

}  // namespace

void LeagueRulesTab::initialize() {
    writeParagraph(*this, howToRank, textLook, Storage::getValue("LeagueExp1"));
    writeParagraph(*this, whatZonesMean, textLook, Storage::getValue("LeagueExp2"));
    addZone(greenTop, Assets::leagueGreenZone, League::colorGreen, "Promotion");
    addZone(blueTop, Assets::leagueBlueZone, League::colorBlue, "RemainSame");
    addZone(redTop, Assets::leagueRedZone, League::colorRed, "Demotion");
    writeParagraph(*this, weeksEnd, textLook, Storage::getValue("LeagueExp3"));
}

void LeagueRulesTab::addZone(double top, const engine::TextureRef& strip, Color color, const char* key) {
    const auto zone = addLayer(*this);
    zone->moveTo({zonesLeft, top});
    addPicture(*zone, Assets::grayArea13, boxPlace);
    addPicture(*zone, strip, stripPlace);
    addPicture(*zone, Assets::profileimg, facePlace);
    addPicture(*zone, Assets::mprofileImgFrame, framePlace);
    write(*zone, namePlace, {.sizes = {22, 16}, .color = color, .align = TextAlign::left},
          Storage::getValue(key));
}
