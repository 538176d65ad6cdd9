// What the server says of a game of Pişti. Each reader reads all of its packet before anything changes.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "model/TableChatStringManager.h"
#include "protocol/Fields.h"
#include "table/MasaEkraniS.h"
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
constexpr std::size_t handSize = 4, closedCards = 3;

constexpr double noticeDelay = 1, noticeSeconds = 5, resultDelay = 1;
/** Later than this in the deal, the next one is about to come. */
constexpr int noticeAfterTurn = 20;
/** The clock of a turn starts when the card has landed. */
constexpr double landingMillis = 750;

Card readCard(Body& body) { return Card::createCardFromByteNow(body.readByte()); }
PistiDeal::Cards readCards(Body& body, int count) {
    return fields::list(count, [&] { return readCard(body); });
}
PistiDeal::DealtCards asDealt(const PistiDeal::Cards& cards) { return {cards.begin(), cards.end()}; }

/** The points of the running deal, seat by seat. */
struct Scores {
    Seats<int> pistis, points, cards;

    Scores(Body& body, int seats) {
        for (int seat = 0; seat < seats; ++seat) {
            pistis.set(seat, body.readByte());
            points.set(seat, body.readShort());
            cards.set(seat, body.readByte());
        }
    }
    void storeIn(PistiDeal& deal) const {
        deal.tourPistiPoints = pistis;
        deal.tourNormalPoints = points;
        deal.tourCardAmounts = cards;
    }
};

}  // namespace

void MasaEkraniTableZoneS::arrived_packetCodeTurnStartCardLocalCardsPlaySeat(Body& body) {
    const Card faceUp = readCard(body);
    const auto hand = readCards(body, handSize);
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
    const auto hand = readCards(body, handSize);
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
    const Scores scores(body, table.seatCount());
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
    LogicClass::mainClass->getMasaEkrani()->playerMissedCards(seat, missed);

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
        tableDetailedPointPanel->setVisible(false);  // it lies in front
        tableEndingPanel->setVisible(true);
        masaOyunaBaslamaEkraniniGuncelle();
        tableEndingPointPanel->refreshEndingPoint();
    });
    return Table::whichTeamSeatIn(table.mySeat) == ending.winnerTeam;
}

void MasaEkraniTableZoneS::arrived_packetCodeGameCurrentStatus(Body& body) {
    const auto game = deal();
    if (!body.readBoolean() || !game) return;
    Table& table = *OurPlayer::activeTable;
    const int seats = table.seatCount();
    if (seats == 0) return;  // nobody has told us what table this is

    const int dealIndex = body.readInt(), play = body.readByte(), seatToPlay = body.readByte();
    const int secondsLeft = body.readUnsignedByte(), pileSize = body.readByte();
    const bool isFirstPileTaken = body.readBoolean();
    const int openCards = isFirstPileTaken ? pileSize : pileSize - int(closedCards);
    PistiDeal::Cards pile(isFirstPileTaken ? 0 : closedCards, Card(0, 0, true));
    std::ranges::copy(readCards(body, openCards), std::back_inserter(pile));
    const auto handSizes = fields::list(seats, [&] { return int(body.readByte()); });
    const auto hand =
        readCards(body, Seats<int>::has(table.mySeat) ? handSizes.at(std::size_t(table.mySeat)) : 0);
    struct Finished {
        int pistis, points;
    };
    const auto finished = fields::list(body.readByte(), [&] {
        const int pistis = body.readByte();
        return Finished{pistis, body.readShort()};
    });
    const Scores scores(body, seats);
    struct Connection {
        int seat, state;
    };
    const auto connections = fields::list(body.readByte(), [&] {
        const int seat = body.readByte();
        return Connection{seat, body.readByte()};
    });

    table.setGameStartStatus(16);
    game->newTurnStarting(table, pile.empty() ? Card(0, 0, true) : pile.back(), asDealt(hand), seatToPlay);
    for (int seat = 0; seat < seats; ++seat)
        if (seat != table.mySeat)
            game->playerCards.find(seat)->resize(
                std::size_t(std::clamp(handSizes[std::size_t(seat)], 0, int(handSize))), Card(0, 0, true));
    game->groundCards = pile;
    table.currentTurn = play;
    game->which52 = dealIndex;
    for (int entry = 0; const auto& [pistis, points] : finished) {
        const int seat = entry++ % seats;
        game->gamePistiPointsHistory.find(seat)->push_back(pistis * 10);
        game->gameNormalPointsHistory.find(seat)->push_back(points);
    }
    scores.storeIn(*game);

    newTurnStartedDoAnimations();
    tableTimePanel->setTargetTime(secondsLeft * 1000.0);
    const auto screen = LogicClass::mainClass->getMasaEkrani();
    for (const auto& [seat, state] : connections) {
        constexpr int leftWhileAway = 9999;
        if (state == C::seatConnectionExitConfirmed) {
            const auto farewell = TableChatStringManager::getPlayerExitedFromTableString(seat, leftWhileAway);
            table.playerLeft(seat);
            screen->playerExited(seat, leftWhileAway, farewell, false);
        } else if (const auto& player = table.arrayPlayers[seat];
                   player && state == C::seatConnectionExitNotConfirmed) {
            player->waitingUserToReconnectToServer = true;
        }
    }
    screen->gameStartStatusArrived();
}
