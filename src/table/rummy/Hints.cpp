// Hints for new players: a text above the hand, and arrows that point to the cards they can take.
#include "assets/Assets.h"
#include "facades/C.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "settings/PersistentData.h"
#include "table/rummy/MasaEkraniTableZoneRummyS.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButton.h"

namespace {

// Design units
constexpr Point hintPlace{100, 450};
constexpr Size hintSize{410, 65};
constexpr double hintAlpha = 0.7, textSize = 15, oneLineTop = 20, longTop = 5;
constexpr double sinkBelowManyMelds = 30;
constexpr double arrowRise = 8;
/** The arrows move up and down in steps. This is the last step in each direction. */
constexpr int lastArrowStep = 6;

bool areHintsOn() { return PersistentData::getHintsEnabled() == 1; }
bool areArrowsOn() {
    return areHintsOn() && OurPlayer::us.win < C::game_hint_arrows_become_disabled_at_win_amount;
}

}  // namespace

void MasaEkraniTableZoneRummyS::addHints() {
    guideNotificationLayer = add(make<Container>());
    guideNotificationLayer->setTouchable(false);
    guideNotificationLayer->setVisible(false);
    addPicture(*guideNotificationLayer, Assets::Notification2, {0, 0, hintSize.width, hintSize.height})
        ->setAlpha(hintAlpha);
    guideLabel = guideNotificationLayer->add(
        MStaticPlumo::getUbuntuLabel({.size = textSize, .align = TextAlign::center}));
    guideLabel->setWidth(hintSize.width);
}

void MasaEkraniTableZoneRummyS::placeHints() {
    guideNotificationLayer->moveTo({hintPlace.x, hintPlace.y + (rows.count > 1 ? sinkBelowManyMelds : 0)});
}

MasaEkraniTableZoneRummyS::Hint MasaEkraniTableZoneRummyS::hintAfterTake() const {
    const auto text = [](const char* key) { return Storage::getValue(key); };
    const Cards tray = cards().tray();
    const bool fits = openMeldButton->isVisible();
    if (tray.empty()) return {text("Hint09")};
    if (tray.size() > 1) return {text(fits ? "Hint06" : "Hint07"), false};
    const std::string discarding = discardButton->isVisible()           ? text("Hint01") + "\n\n"
                                   : tray.front() == cards().mustMeld() ? text("Hint02") + "\n"
                                                                        : text("Hint03") + "\n\n";
    return {discarding + text(fits ? "Hint04" : "Hint05")};
}

void MasaEkraniTableZoneRummyS::refreshGuideArea() {
    const auto table = OurPlayer::activeTable;
    const bool isShown = table && table->gameStarted && !isAskedForJokers() && areHintsOn() &&
                         canWeTakeCardsAndShouldTimingContinue();
    guideNotificationLayer->setVisible(isShown);
    if (isShown) {
        const Hint hint = !isOurTurn() ? Hint{Storage::getValue("Hint10"), false}
                          : isTaken()  ? hintAfterTake()
                                       : Hint{Storage::getValue("Hint08"), false};
        guideLabel->setY(hint.isLong ? longTop : oneLineTop);
        MStaticPlumo::setTextToLabel(guideLabel, hint.text);
    }
    const bool isDrawing = isShown && isOurTurn() && !isTaken() && areArrowsOn();
    leftArrow->setVisible(isDrawing && game->stockTop());
    rightArrow->setVisible(isDrawing && game->pileTop());
    refreshGuideArrowPositions();
}

void MasaEkraniTableZoneRummyS::refreshGuideArrowPositions() {
    if (!leftArrow->isVisible() && !rightArrow->isVisible()) return;
    guideArrowCounter += guideArrowCounterDirect ? 1 : -1;
    if (std::abs(guideArrowCounter) >= lastArrowStep) guideArrowCounterDirect = guideArrowCounter < 0;
    const double above = guideArrowCounter * 0.5 - arrowRise;
    for (const auto& [arrow, record] :
         {std::pair{leftArrow, game->stockTop()}, std::pair{rightArrow, game->pileTop()}})
        if (const Widget card = gameLayer->widgetOf(record))
            arrow->moveTo(
                {card->x() + (card->width() - arrow->width()) / 2, card->y() - arrow->height() + above});
}
