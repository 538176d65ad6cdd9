#include "events/treasure/TreasureOpenPanel.h"

#include "events/treasure/ChestPictures.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/buttons/MButton.h"

namespace {

// Places and sizes are in design units. `dimming` is the opacity of the dark layer behind the panel.
constexpr double dimming = 0.95;
constexpr Rectangle card{453.5, 40, 373, 627}, light{465.5, 40, 349, 515};
constexpr double textLeft = 473, textWidth = 334;
constexpr Point pileMiddle{640, 122}, chestMiddle{640, 420};
constexpr Size pileSize{132, 86}, chestSize{270, 230}, openSize{270, 297}, shineSize{290, 300};
constexpr double rimHeight = 130;
constexpr double goldTextMiddle = 195, openedTextMiddle = 610, textSize = 28;
constexpr Rectangle returnPlace{780, 620, 78, 78};
constexpr double shineAlpha = 0.8;

// The animation consists of steps of equal length. The chest begins to shake in step `firstShake`, and opens
// in step `reveals`.
constexpr double stepSeconds = 1.0 / 24;
constexpr int firstShake = 24, reveals = 54;
constexpr double sinkPerStep = 0.01, pulsePerStep = 0.01, largest = 1.1, smallest = 0.9;
constexpr double shakeUnit = 0.01232;  // radians
constexpr std::array shakes{-5, 5,  -5, -8, 3,  8,  0, -3, 0,  3,  0, -4, 0, 4,  1,
                            0,  -2, 0,  0,  -1, -5, 0, 4,  -1, -4, 0, 0,  0, -3, 0};

}  // namespace

void TreasureOpenPanel::initialize() {
    begin(dimming);
    addPicture(*this, Assets::BgPanelBox5, card);
    addPicture(*this, Assets::BlueLightRound, light);

    // Everything that is added from here on stays hidden until the chest opens.
    const std::size_t before = childCount();
    goldPile = addPicture(*this, Assets::levelUpGold, around(pileMiddle, pileSize));
    const FittedText::Look look{.sizes = {textSize, 20}};
    FittedText(*this, {textLeft, goldTextMiddle, textWidth}, look)
        .show(Tools::getThousandNumberedString(goldAmount) + " " + Storage::getValue("Gold"));
    FittedText(*this, {textLeft, openedTextMiddle, textWidth}, look).show(Storage::getValue("ChestOpened"));
    addWayOut(returnPlace, Assets::return_up, Assets::return_down, &MainClassS::removeTreasureOpenPanel);
    const double foot = chestMiddle.y + chestSize.height / 2, rim = foot - rimHeight;
    addPicture(
        *this, Assets::chestShine,
        {chestMiddle.x - shineSize.width / 2, rim - shineSize.height, shineSize.width, shineSize.height})
        ->setAlpha(shineAlpha);
    addPicture(*this, picturesOfChest(chestIndex).open,
               {chestMiddle.x - openSize.width / 2, foot - openSize.height, openSize.width, openSize.height});
    for (std::size_t part = before; part < childCount(); ++part) {
        prize.emplace_back(childAt(part));
        prize.back()->setVisible(false);
    }

    shutChest = addTurning(picturesOfChest(chestIndex).shut, chestMiddle, chestSize);
    chestTop = shutChest->y();
    chestHeight = shutChest->height();
    animate();
    every(this, stepSeconds, [this] { animate(); });
}

void TreasureOpenPanel::animate() {
    if (step == reveals) reveal();
    if (step >= firstShake && step < reveals) shake();
    pulse();
    ++step;
}

void TreasureOpenPanel::reveal() {
    shutChest->setVisible(false);
    for (const auto& part : prize) part->setVisible(true);
}

void TreasureOpenPanel::shake() {
    shutChest->setRotation(shakeUnit * shakes[std::size_t(step - firstShake)]);
    const double sunk = sinkPerStep * (step - firstShake);
    shutChest->setScaleY(1 - sunk);
    shutChest->setY(chestTop + chestHeight * sunk);
}

void TreasureOpenPanel::pulse() {
    pulseFactor += isGrowing ? pulsePerStep : -pulsePerStep;
    if (pulseFactor > largest) isGrowing = false;
    if (pulseFactor < smallest) isGrowing = true;
    goldPile->setZoom(pulseFactor);
}
