// Passing on the first open card, and ending the round with a knock or gin.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "table/gin/MasaEkraniTableZoneGinS.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"

namespace {

constexpr int handSize = 10;
constexpr double pauseBetweenRequests = 3000;
constexpr double balloonAppears = 0.5, balloonStays = 4;

}  // namespace

bool MasaEkraniTableZoneGinS::mayDraw() {
    if (cards().isCardTakingPassingRound) popupTextGir("PassOrTake");
    return !cards().isCardTakingPassingRound;
}

/** In Gin Rummy only the top card of the pile can be taken. */
void MasaEkraniTableZoneGinS::takeFromPile(const Cards& taken) {
    if (taken.size() == 1) take(taken);
}

void MasaEkraniTableZoneGinS::refreshDeadwood() {
    const auto table = OurPlayer::activeTable;
    if (!table || game->amountIn(CardInfo::areaHAND) == 0)
        return;  // the last deadwood value stays visible until new cards are dealt
    deadwoodBox.layer->setVisible(true);
    deadwoodBox.text.show(std::to_string(cards().found().deadwoodFinalWithDropCard) + " / " +
                          (table->knockValue == 0 ? "GIN" : std::to_string(table->knockValue)));
}

void MasaEkraniTableZoneGinS::refreshActionButtons() {
    const auto table = OurPlayer::activeTable;
    const int held = game->amountIn(CardInfo::areaHAND);
    const auto& hand = cards().found();
    const bool isOurs = table && isOurTurn();
    passButton->setVisible(isOurs && cards().isCardTakingPassingRound && held == handSize && !isTaken());

    const bool mayFinish = isOurs && held == handSize + 1 && isTaken() && !isDiscarded();
    ginButton->setVisible(mayFinish && hand.deadwoodFinal == 0 && hand.isGin);
    bigGinButton->setVisible(mayFinish && hand.deadwoodFinal == 0 && hand.isBigGin);
    knockButton->setVisible(mayFinish && hand.deadwoodFinal > 0 && hand.deadwoodFinal <= table->knockValue);
    if (knockButton->isVisible())
        knockButton->setText(Storage::getValue("KnockFor") + " " + std::to_string(hand.deadwoodFinal));
}

void MasaEkraniTableZoneGinS::refreshScoreArea() {
    const auto table = OurPlayer::activeTable;
    const int own = table && table->mySeat == 0 ? 0 : 1;
    scoreBox.layer->setVisible(true);
    scoreBox.text.show(std::to_string(table ? game->totalPoints[own] : 0));
    opponentScore.show(std::to_string(table ? game->totalPoints[1 - own] : 0));
}

bool MasaEkraniTableZoneGinS::mayAskAgain() {
    const double now = Tools::getTimeInMillis();
    if (now - lastPassSendTime <= pauseBetweenRequests) return false;
    lastPassSendTime = now;
    return true;
}

void MasaEkraniTableZoneGinS::passButton_clicked() {
    if (mayAskAgain()) Start::logicClass->sendPacketToHost(Packet(C::packetCodeTurnPass));
}

/** Asks the server to end the round. The cards stay where they are until the server has checked our hand. */
void MasaEkraniTableZoneGinS::ginButton_clicked() {
    const auto table = OurPlayer::activeTable;
    const auto& hand = cards().found();
    if (!table || !hand.cardToDropFinal || !mayAskAgain()) return;
    Packet packet(C::packetCodeGinFinish);
    packet.putShort(table->currentTurn);
    packet.putByte(hand.cardToDropFinal->setIndex);
    packet.putShort(hand.deadwoodFinal);
    packet.putByte(static_cast<int>(hand.meldsFinal.size()));
    for (const auto& meld : hand.meldsFinal) {
        packet.putByte(static_cast<int>(meld.size()));
        for (const Card& card : meld) packet.putByte(card.setIndex);
    }
    Start::logicClass->sendPacketToHost(packet);
}

void MasaEkraniTableZoneGinS::triggerOpponentPassedAnimation() {
    latestOpponentPassedTween.cancel();
    opponentPassLayer->setAlpha(0);
    latestOpponentPassedTween =
        tween(opponentPassLayer, balloonAppears).alpha(1).ease(Ease::out).onComplete([this] {
            latestOpponentPassedTween = after(this, balloonStays, [this] { opponentPassLayer->setAlpha(0); });
        });
    C::playLevelUpChime();
}
