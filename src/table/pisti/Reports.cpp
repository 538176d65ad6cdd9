// Reads the server's packets about a game of Pişti. Each reader reads
// its whole packet before it changes anything.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "model/TableChatStringManager.h"
#include "protocol/Fields.h"
#include "table/MasaEkraniS.h"
#include "table/SeatConnections.h"
#include "table/pisti/MasaClosed3CardsPanel.h"
#include "table/pisti/MasaEkraniTableZoneS.h"
#include "table/pisti/MasaEndingPointPanel.h"
#include "table/pisti/MasaGameEndingScreenS.h"
#include "table/pisti/MasaMidTurnPanel.h"
#include "table/pisti/MasaOyunaBaslamaEkraniS.h"
#include "table/pisti/MasaPuanEkraniDetayliS.h"
#include "table/pisti/MasaQuickGameInfoPanel.h"
#include "table/pisti/MasaTimePanel.h"

namespace {

using Body = TableZone::Body;

constexpr int nobody = -1;
constexpr int playsInDeal = 48;

constexpr double noticeDelay = 1, noticeSeconds = 5, resultDelay = 1;
/** The notice about the next deal appears after a short delay, but only if the turn number is still higher
 * than this value. A lower number means that the next deal has already begun. */
constexpr int noticeAfterTurn = 20;
/** The clock of the next turn waits until the played card has landed on the pile. */
constexpr double landingMillis = 750;

Card readCard(Body& body) { return Card::createCardFromByteNow(body.readByte()); }
PistiDeal::Cards readCards(Body& body, int count) {
    return fields::list(count, [&] { return readCard(body); });
}
PistiDeal::DealtCards asDealt(const PistiDeal::Cards& cards) { return {cards.begin(), cards.end()}; }

/** The points of the running deal, by seat. */
struct Scores {
    Seats<int> pistis, points, cards;

    void storeIn(PistiDeal& deal) const {
        deal.tourPistiPoints = pistis;
        deal.tourNormalPoints = points;
        deal.tourCardAmounts = cards;
    }
};
Scores readScores(Body& body, int seats) {
    Scores scores;
    for (int seat = 0; seat < seats; ++seat) {
        scores.pistis.set(seat, body.readByte());
        scores.points.set(seat, body.readShort());
        scores.cards.set(seat, body.readByte());
    }
    return scores;
}

}  // namespace

void MasaEkraniTableZoneS::arrived_packetCodeTurnStartCardLocalCardsPlaySeat(Body& body) {
    const Card faceUp = readCard(body);
    const auto hand = readCards(body, PistiDeal::cardsInHand);
    const int seat = body.readByte();
    if (!deal()) return;
    Table& table = *OurPlayer::activeTable;
    deal()->newTurnStarting(table, faceUp, asDealt(hand), seat);
    newTurnStartedDoAnimations();
    tableTimePanel->setTargetTime(table.gameSpeed * 1000.0);
}

void MasaEkraniTableZoneS::newTurnStartedDoAnimations() {
    masaQuickGameInfoPanel->setVisible(false);
    tableInfoScreen->setVisible(false);
    hideNotices();
    cards->setVisible(true);
    cards->layPile(deal()->groundCards);
    refreshHands();
    updatePoints();
}

void MasaEkraniTableZoneS::refreshHands() {
    const Table& table = *OurPlayer::activeTable;
    cards->showHand(deal()->playerCards[table.mySeat]);
    std::array<std::size_t, places> backs{};
    for (int seat = 0; seat < table.seatCount(); ++seat)
        backs[badgePlaceOf(seat)] = deal()->playerCards[seat].size();
    for (const Place place : {Place::left, Place::top, Place::right}) cards->showBacks(place, backs[place]);
    refreshAllKisiGostericiler();
}

void MasaEkraniTableZoneS::arrived_packetCodeMidTurnLocalCardsPlaySeat(Body& body) {
    const auto hand = readCards(body, PistiDeal::cardsInHand);
    const int seat = body.readByte();
    if (!deal()) return;
    deal()->addMidTurnCards(*OurPlayer::activeTable, asDealt(hand), seat);
    refreshHands();
}

void MasaEkraniTableZoneS::arrived_packetCodePlayerPlayedThatCardResultIsThisPoints(Body& body) {
    const auto game = deal();
    if (!game) return;
    Table& table = *OurPlayer::activeTable;
    const int seat = body.readByte();
    const Card card = readCard(body);
    const int whoTook = body.readByte(), missed = body.readByte();
    const Scores scores = readScores(body, table.seatCount());
    const int next = body.readByte(), secondsLeft = body.readUnsignedByte();
    const bool isNextDealNear = body.readBoolean();

    scores.storeIn(*game);
    table.playSeat = next;
    game->alreadySendCurrentTurnCard = false;

    cards->play(card, badgePlaceOf(seat));
    C::playCardFlipSound();
    if (whoTook != nobody) cards->capture(badgePlaceOf(whoTook));
    if (isNextDealNear) noticeCall = after(this, noticeDelay, [this] { makeNewTurnStartingPanelVisible(); });
    tableTimePanel->setTargetTime(secondsLeft * 1000.0 + landingMillis);
    screens().getMasaEkrani()->playerMissedCards(seat, missed);

    game->groundCards.push_back(card);
    game->removePlayerCard(table, seat, card);
    if (whoTook != nobody) game->groundCards.clear();
    refreshHands();
    updatePoints();
    if (table.currentTurn == playsInDeal) game->activeTurnFinishedSaveItToHistory(table);
    ++table.currentTurn;
}

void MasaEkraniTableZoneS::makeNewTurnStartingPanelVisible() {
    if (!OurPlayer::activeTable || OurPlayer::activeTable->currentTurn <= noticeAfterTurn) return;
    tableMidTurnStartingPanel->setVisible(true);
    noticeEnd.cancel();
    noticeEnd = after(this, noticeSeconds, [this] { tableMidTurnStartingPanel->setVisible(false); });
}

void MasaEkraniTableZoneS::hideNotices() {
    noticeCall.cancel();
    noticeEnd.cancel();
    tableMidTurnStartingPanel->setVisible(false);
}

void MasaEkraniTableZoneS::arrived_packetCodeFirst3Cards(Body& body) {
    const auto first = readCard(body), second = readCard(body), third = readCard(body);
    if (OurPlayer::activeTable) tableClosed3CardsPanel->closed3CardsArrived({first, second, third});
}

bool MasaEkraniTableZoneS::arrived_packetCodeGameEndGeneralPoints(Body& body) {
    const Table& table = *OurPlayer::activeTable;
    MasaGameEndingScreenS::Ending ending;
    for (int seat = 0; seat < table.seatCount(); ++seat) ending.points[std::size_t(seat)] = body.readShort();
    ending.winnerTeam = body.readByte();

    tableDetailedPointPanel->updateValues(MasaPuanEkraniDetayliS::Shown::finishedDealsOnly);
    tableEndingPanel->updateValues(ending);
    endingCall.cancel();
    endingCall = after(this, resultDelay, [this] {
        if (!OurPlayer::activeTable) return;
        tableDetailedPointPanel->setVisible(false);  // the score sheet would cover the result
        tableEndingPanel->setVisible(true);
        masaOyunaBaslamaEkraniniGuncelle();
        tableEndingPointPanel->refreshEndingPoint();
    });
    return Table::whichTeamSeatIn(table.mySeat) == ending.winnerTeam;
}

// ---- Returning to a running game

struct MasaEkraniTableZoneS::RunningGame {
    int deal = 0, play = 1, seatToPlay = 0;
    double millisLeft = 0;
    PistiDeal::Cards pile, hand;
    /** How many cards each seat holds. */
    Seats<int> handSizes;
    Scores scores;
    struct Result {
        int pistis, points;
    };
    /** The results of the finished deals. Each deal has one entry for each seat. */
    std::vector<Result> results;
    std::vector<SeatConnection> connections;
};

MasaEkraniTableZoneS::RunningGame MasaEkraniTableZoneS::readRunningGame(Body& body) {
    const Table& table = *OurPlayer::activeTable;
    const int seats = table.seatCount();
    RunningGame running;
    running.deal = body.readInt();
    running.play = body.readByte();
    running.seatToPlay = body.readByte();
    running.millisLeft = body.readUnsignedByte() * 1000.0;
    const int pileSize = body.readByte();
    const bool isFirstPileTaken = body.readBoolean();
    const int closedCards = isFirstPileTaken ? 0 : PistiDeal::closedCards;
    running.pile = PistiDeal::faceDown(closedCards);
    std::ranges::copy(readCards(body, pileSize - closedCards), std::back_inserter(running.pile));
    for (int seat = 0; seat < seats; ++seat) running.handSizes.set(seat, body.readByte());
    running.hand = readCards(body, running.handSizes[table.mySeat]);
    running.results = fields::list(body.readByte(), [&] {
        const int pistis = body.readByte();
        return RunningGame::Result{pistis, body.readShort()};
    });
    running.scores = readScores(body, seats);
    running.connections = readConnections(body);
    return running;
}

void MasaEkraniTableZoneS::resume(const RunningGame& running) {
    Table& table = *OurPlayer::activeTable;
    PistiDeal& game = *deal();
    table.setGameStartStatus(Table::gameRuns);
    table.turnActive = true;
    table.currentTurn = running.play;
    game.which52 = running.deal;
    game.groundCards = running.pile;
    game.addMidTurnCards(table, asDealt(running.hand), running.seatToPlay);
    for (int seat = 0; seat < table.seatCount(); ++seat)
        if (seat != table.mySeat)
            *game.playerCards.find(seat) =
                PistiDeal::faceDown(std::clamp(running.handSizes[seat], 0, PistiDeal::cardsInHand));
    for (int entry = 0; const auto& [pistis, points] : running.results)
        game.addToHistory(entry++ % table.seatCount(), pistis, points);
    running.scores.storeIn(game);
    markConnections(running.connections);
}

void MasaEkraniTableZoneS::arrived_packetCodeGameCurrentStatus(Body& body) {
    const bool isRunning = body.readBoolean();
    if (!isRunning || !deal()) return;
    if (OurPlayer::activeTable->seatCount() == 0) return;  // the details of our table haven't arrived yet
    const RunningGame running = readRunningGame(body);

    resume(running);
    newTurnStartedDoAnimations();
    tableTimePanel->setTargetTime(running.millisLeft);
    for (const auto& [seat, state] : running.connections)
        if (state == C::seatConnectionExitConfirmed) leftWhileWeWereAway(seat);
    screens().getMasaEkrani()->gameStartStatusArrived();
}

void MasaEkraniTableZoneS::leftWhileWeWereAway(int seat) {
    constexpr auto reason = TableChatStringManager::left;
    const std::string farewell = TableChatStringManager::getPlayerExitedFromTableString(seat, reason);
    OurPlayer::activeTable->playerLeft(seat);
    screens().getMasaEkrani()->playerExited(seat, reason, farewell, false);
}
