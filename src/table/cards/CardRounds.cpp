// The beginning and the end of a round, and the return to a running round after our connection was lost.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Fields.h"
#include "table/GameStartAnimationPanel.h"
#include "table/MasaEkraniS.h"
#include "table/cards/CardTableZone.h"

Card CardTableZone::readCard(Body& body) {
    Card card = Card::createCardFromByteNow(body.readByte());
    card.setIndex = body.readByte();
    return card;
}

std::vector<Card> CardTableZone::readCards(Body& body) {
    return fields::list(body.readByte(), [&] { return readCard(body); });
}

std::vector<Card> CardTableZone::readFaces(Body& body) {
    return fields::list(body.readByte(), [&] { return Card::createCardFromByteNow(body.readByte()); });
}

// ---- Beginning of a round

void CardTableZone::masayaGiriliyor() {
    const auto table = OurPlayer::activeTable;
    // A waiting result of another table is dropped, because its buttons would act
    // on the table where we sit now.
    if (table && endedAt != std::pair(table->saloonID, table->tableID)) dropWaitingResult();
    LandscapeTableZone::masayaGiriliyor();
    if (const auto cards = table ? table->gameAs<CardsInPlay>() : nullptr) game = cards;
    placeSideBadges(0);
    refreshTable(0);
}

CardTableZone::Deal CardTableZone::readDeal(Body& body) {
    Deal deal;
    deal.hand = readCards(body);
    const int upCard = body.readByte(), upSetIndex = body.readByte();
    if (upCard != CardInfo::none) {
        deal.upCard = Card::createCardFromByteNow(upCard);
        deal.upCard->setIndex = upSetIndex;
    }
    deal.stock = body.readByte();
    deal.firstSeat = body.readByte();
    deal.turnMillis = body.readUnsignedByte() * 1000.0;
    return deal;
}

void CardTableZone::arrived_packetCodeRummyStartCards(Body& body) {
    const Deal deal = readDeal(body);
    if (OurPlayer::activeTable) begin(deal);
}

void CardTableZone::layStock() {
    layCard(Card(-1, -1, true), CardInfo::areaTAKE, placeOfStock());
    gameLayer->raise(remainingTilesLabelLayer.get());
}

void CardTableZone::begin(const Deal& deal) {
    clearTable();
    screens().makeWayForGame();
    gameStartAnimationPanel->becomeInvisible();
    C::playCardFlipSound();

    Table& table = *OurPlayer::activeTable;
    table.setNextPlaySeat(deal.turnMillis, deal.firstSeat);
    table.turnActive = true;
    table.currentTurn = 1;
    table.lastTakeRequestAtTurn = 0;
    table.lastDropRequestAtTurn = -1;
    table.remainingTilesOrCards = deal.stock;
    game->handCardAmounts.fill(static_cast<int>(deal.hand.size()));

    layStock();
    if (deal.upCard) layCard(*deal.upCard, CardInfo::areaDROP, rowOf(CardInfo::areaDROP).first);
    const Point middle{(designWidth - cardSize().width) / 2, handTop()};
    for (const Card& card : deal.hand) layCard(card, CardInfo::areaHAND, middle);
    game->sortHand(CardsInPlay::Order::bySuit);
    refreshAllKisiGostericiler();
    refreshTable();
}

// ---- Return to a running round

void CardTableZone::readTurn(Body& body, Snapshot& snapshot) {
    snapshot.turn = body.readUnsignedByte();
    snapshot.playSeat = body.readByte();
    snapshot.turnMillis = body.readUnsignedByte() * 1000.0;
}

void CardTableZone::readTable(Body& body, Snapshot& snapshot) {
    for (int& total : snapshot.totals) total = body.readShort();
    for (int& amount : snapshot.cardAmounts) amount = body.readByte();
    snapshot.isTaken = body.readBoolean();
    snapshot.stock = body.readByte();
    snapshot.hand = readCards(body);
    snapshot.pile = readCards(body);
}

void CardTableZone::resume(const Snapshot& snapshot, const std::vector<SeatConnection>& connections) {
    Table& table = *OurPlayer::activeTable;
    clearTable();
    table.setGameStartStatus(Table::gameRuns);
    begin({.hand = snapshot.hand,
           .upCard = {},
           .stock = snapshot.stock,
           .firstSeat = snapshot.playSeat,
           .turnMillis = snapshot.turnMillis});
    table.currentTurn = snapshot.turn;
    table.lastTakeRequestAtTurn = snapshot.isTaken ? snapshot.turn : -1;
    for (const Card& card : snapshot.pile) layCard(card, CardInfo::areaDROP, rowOf(CardInfo::areaDROP).first);
    for (int seat = 0; seat < places; ++seat) {
        game->totalPoints.set(seat, snapshot.totals[std::size_t(seat)]);
        game->handCardAmounts.set(seat, snapshot.cardAmounts[std::size_t(seat)]);
    }
    markConnections(connections);
    screens().getMasaEkrani()->gameStartStatusArrived();
    if (snapshot.hand.empty()) return waitForNextRound();
    refreshTable();
}

/** Called when we return to a game between two rounds. Clears the table and announces the next round. */
void CardTableZone::waitForNextRound() {
    OurPlayer::activeTable->deactivePlaySeatStartMillis();
    clearTable();
    tellOfNextRound();
}

// ---- End of a round

void CardTableZone::endRoundAfter(double seconds, std::function<void()> showResult) {
    showEndingPanel();  // shows an earlier result that is still waiting
    waitingEnding = std::move(showResult);
    if (const auto table = OurPlayer::activeTable) endedAt = {table->saloonID, table->tableID};
    endingCall = after(this, seconds, [this] { showEndingPanel(); });
    if (!isGameOver) tellOfNextRound();
}

void CardTableZone::tellOfNextRound() {
    gameStartAnimationPanel->becomeVisible();
    gameStartAnimationPanel->changeMiddleTextNewRoundStarting();
}

void CardTableZone::dropWaitingResult() {
    endingCall.cancel();
    waitingEnding = {};
}

void CardTableZone::showEndingPanel() {
    endingCall.cancel();
    if (!waitingEnding) return;
    std::exchange(waitingEnding, {})();
    clearTable();
    offerPlayAgain();
}

void CardTableZone::clearTable() {
    if (waitingEnding) return showEndingPanel();
    game->clear();
    gameLayer->clear();
    refreshAllKisiGostericiler();
    refreshTable(0);
}
