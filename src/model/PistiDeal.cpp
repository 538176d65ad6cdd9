#include "model/PistiDeal.h"

#include <numeric>

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/Table.h"
#include "protocol/Packet.h"

namespace {

int sum(const std::vector<int>& points) { return std::accumulate(points.begin(), points.end(), 0); }

}  // namespace

void PistiDeal::newGameStarting() {
    gamePistiPointsHistory.clear();
    gameNormalPointsHistory.clear();
    which52 = -1;
}

void PistiDeal::playerLeft(Table& table, int seat) const { table.emptySeat(seat, table.turnActive); }

void PistiDeal::newTurnStarting(Table& table, const Card& faceUp, const DealtCards& hand, int seatToMove) {
    table.arrayPlayerReady.clear();
    groundCards = faceDown(closedCards);
    groundCards.push_back(faceUp);
    addMidTurnCards(table, hand, seatToMove);
    tourNormalPoints.clear();
    tourPistiPoints.clear();
    tourCardAmounts.clear();
    table.turnActive = true;
    table.currentTurn = 1;
    ++which52;
}

void PistiDeal::addMidTurnCards(Table& table, const DealtCards& hand, int seatToMove) {
    playerCards.clear();
    for (int seat = 0; seat < table.seatCount(); ++seat) {
        Cards& cards = *playerCards.find(seat);
        if (seat != table.mySeat) {
            cards = faceDown(cardsInHand);
            continue;
        }
        for (std::size_t slot = 0; slot < hand.size(); ++slot) {
            if (!hand[slot]) continue;
            cards.push_back(*hand[slot]);
            cards.back().position = static_cast<int>(slot);
        }
    }
    table.playSeat = seatToMove;
    alreadySendCurrentTurnCard = false;
}

void PistiDeal::removePlayerCard(const Table& table, int seat, const Card& card) {
    Cards* cards = seat < table.seatCount() ? playerCards.find(seat) : nullptr;
    if (!cards) return;
    if (seat != table.mySeat) {
        if (!cards->empty()) cards->pop_back();
        return;
    }
    const auto found = std::ranges::find_if(*cards, [&](const Card& each) { return each.hasFaceOf(card); });
    if (found != cards->end()) cards->erase(found);
    for (std::size_t slot = 0; slot < cards->size(); ++slot) (*cards)[slot].position = static_cast<int>(slot);
}

void PistiDeal::sendPlayCardRequestPacket(const Table& table, int position) {
    if (std::exchange(alreadySendCurrentTurnCard, true)) return;
    Packet request(C::packetCodeIPlayThisCard);
    request.putByte(table.currentTurn);
    request.putByte(position);
    Start::logicClass->sendPacketToHost(request);
}

void PistiDeal::activeTurnFinishedSaveItToHistory(const Table& table) {
    for (int seat = 0; seat < table.seatCount(); ++seat)
        addToHistory(seat, tourPistiPoints[seat], tourNormalPoints[seat]);
}

void PistiDeal::addToHistory(int seat, int pistis, int points) {
    gamePistiPointsHistory.find(seat)->push_back(pistis * pointsOfPisti);
    gameNormalPointsHistory.find(seat)->push_back(points);
}

bool PistiDeal::isRunning() const {
    return which52 != -1 && which52 == static_cast<int>(gameNormalPointsHistory[0].size());
}

int PistiDeal::InActiveTurnPlayerTotal(int seat) const {
    return sum(gameNormalPointsHistory[seat]) + sum(gamePistiPointsHistory[seat]) +
           (isRunning() ? InActiveTurnNormalPlusPistiPointOfPlayer(seat) : 0);
}

std::string PistiDeal::produceSpecialPointString(int pistiPoints, int cardPoints) {
    if (pistiPoints > 0 && cardPoints > 0)
        return std::to_string(pistiPoints) + " + " + std::to_string(cardPoints);
    if (pistiPoints > 0 || cardPoints > 0) return std::to_string(std::max(pistiPoints, cardPoints));
    return "-";
}
