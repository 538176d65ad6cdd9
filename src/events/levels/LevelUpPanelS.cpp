#include "events/levels/LevelUpPanelS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

namespace {

// Places and sizes are in design units. `dimming` is the opacity of the dark layer behind the panel.
constexpr double dimming = 0.9, middle = 640;
constexpr Point lightMiddle{middle, 200}, pileMiddle{middle, 417};
constexpr double lightSide = 1000, lightAlpha = 0.45;
constexpr Rectangle ringPlace{287, 40, 706, 314};
constexpr Size wordsTurkish{394, 77}, wordsEnglish{251, 53};
constexpr double wordsTurkishMiddle = 248.5, wordsEnglishMiddle = 241.5;
constexpr Size largeRaySize{285, 282}, smallRaySize{162, 161}, shineSize{166, 170}, pileSize{132, 86};
constexpr double levelMiddle = 115, levelWidth = 200, rewardMiddle = 497, rewardWidth = 300;
constexpr Rectangle buttonPlace{505, 589, 270, 70};

constexpr double stepSeconds = 1.0 / 30;
constexpr double largeTurn = 0.1392, smallTurn = -0.1232, smallRayStart = 0.0616;  // radians
constexpr double pulsePerStep = 0.01, largest = 1.1, smallest = 0.9;

}  // namespace

void LevelUpPanelS::initialize() {
    begin(dimming);
    addPicture(*this, Assets::Shine, around(lightMiddle, {lightSide, lightSide}))->setAlpha(lightAlpha);
    ring = addPicture(*this, Assets::animLvl.front(), ringPlace);
    FittedText(*this, {middle - levelWidth / 2, levelMiddle, levelWidth}, {.sizes = {36, 24}})
        .show(targetLevelText);
    const Rectangle words = inOurLanguage(around({middle, wordsTurkishMiddle}, wordsTurkish),
                                          around({middle, wordsEnglishMiddle}, wordsEnglish));
    addPicture(*this, inOurLanguage(Assets::lvlupTR, Assets::lvlupEN), words);

    largeRay = addTurning(Assets::ray, pileMiddle, largeRaySize);
    smallRay = addTurning(Assets::ray, pileMiddle, smallRaySize);
    smallRay->setRotation(smallRayStart);
    addPicture(*this, Assets::Shine, around(pileMiddle, shineSize));
    goldPile = addPicture(*this, Assets::levelUpGold, around(pileMiddle, pileSize));
    FittedText(*this, {middle - rewardWidth / 2, rewardMiddle, rewardWidth}, {.sizes = {28, 20}})
        .show(rewardGoldAmount);
    const auto button = addBlueButton(buttonPlace, Storage::getValue("OkayCon"));
    button->setName("close level");
    button->on(Event::triggered, this, [] { screens().removeLevelUpPanel(); });
    every(this, stepSeconds, [this] { animate(); });
}

/** Makes room for a game that begins. If the player hasn't seen this panel yet, it is shown after the game.
 * If the panel is already visible, it is closed, because it would look like another new level after the
 * game. */
void LevelUpPanelS::makeWay() {
    const bool wasSeen = isVisible();
    RewardPanel::makeWay();
    if (wasSeen && !isVisible()) dispose();
}

void LevelUpPanelS::animate() {
    if (!isShown()) return;
    frame = (frame + 1) % Assets::animLvl.size();
    ring->setTexture(getTex(Assets::animLvl[frame]));
    largeRay->setRotation(largeRay->rotation() + largeTurn);
    smallRay->setRotation(smallRay->rotation() + smallTurn);
    pulseFactor += isGrowing ? pulsePerStep : -pulsePerStep;
    if (pulseFactor > largest) isGrowing = false;
    if (pulseFactor < smallest) isGrowing = true;
    goldPile->setZoom(pulseFactor);
}
