// Reads the packets that only Rummy 500 has: melds of all players, a running game, and the score of a round.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/GameEndings.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Fields.h"
#include "table/GameStartAnimationPanel.h"
#include "table/rummy/MasaEkraniTableZoneRummyS.h"

namespace {

constexpr int cardLists = 4;
/** The time until the result is shown. After another player's finish it is longer, because that player's last
 * card still has to fly to the pile. */
constexpr double secondsAfterOurFinish = 1.5, secondsAfterOthers = 2;

using ToldCard = CardsOfRummy::ToldCard;

void readUsedAs(engine::ByteBuffer& body, ToldCard& told) {
    if (told.card.type != Card::typeJoker) return;
    told.usedAs = Card::createCardFromByteNow(body.readByte());
    told.usedAs->setIndex = told.card.setIndex;
}

}  // namespace

// ---- Melds

void MasaEkraniTableZoneRummyS::arrived_packetCodeRummyOpenMeld(Body& body) {
    int step = 0;
    try {
        const int seat = body.readByte(), amount = body.readByte();
        ReadMeld meld;
        meld.told.index = body.readByte();
        std::array<int, places> totals{};
        for (int& total : totals) total = body.readShort();
        for (int& points : meld.points) points = body.readShort();
        const int count = body.readByte();
        step = 5;
        meld.told.cards = fields::list(count, [&] {
            ToldCard told;
            const int setIndex = body.readByte();
            told.card = Card::createCardFromByteNow(body.readByte());
            told.card.setIndex = setIndex;
            told.owner = seat;
            readUsedAs(body, told);
            return told;
        });
        step = 10;
        const bool isTimeChanged = body.readBoolean();
        const double millisLeft = body.readUnsignedByte() * 1000.0;
        const auto table = OurPlayer::activeTable;
        if (!table) return;

        step = 15;
        openMeldWithData(std::move(meld), seat);
        step = 500;
        game->handCardAmounts.set(seat, amount);
        if (seat >= 0 && seat < places) game->totalPoints.set(seat, totals[std::size_t(seat)]);
        if (isTimeChanged) table->setCurrentSeatRemainingTime(millisLeft);
        stopVisualTimerAnimationIfWeReachedEnd();
        refreshAllKisiGostericiler();
        refreshTable();
    } catch (const std::exception& error) {
        throwWithCards(error, "arrived_packetCodeRummyOpenMeld", step);
    }
}

/** Shows the new cards of a meld. They fly from the player's badge or, when we return to a running game,
 * from the middle of the table. */
void MasaEkraniTableZoneRummyS::openMeldWithData(ReadMeld meld, int seat) {
    for (int each = 0; each < places; ++each)
        if (isOurSide(each)) meld.told.ourPoints += meld.points[std::size_t(each)];
    const bool isOthers = seat != CardInfo::none && seat != OurPlayer::activeTable->mySeat;
    const bool isLate = isOthers && isFollowingTake();
    const Point from = seat != CardInfo::none ? centreOfBadge(seat)
                                              : Point{(designWidth - cardSize().width) / 2,
                                                      (designHeight - cardSize().height) / 2};
    for (const Record& card : cards().told(meld.told)) {
        const Widget widget = showCard(card, from);
        // `isLate` means that another player took cards from the pile only a moment ago. These cards are
        // still flying, so the melded card is hidden at first and appears a little later.
        if (isLate) widget->setVisible(false);
    }
    if (isOthers && !isLate) C::playCardFlipSound();
    if (const Widget held = gameLayer->held(); held && held->info->isMelded()) held->cancelHold();
}

void MasaEkraniTableZoneRummyS::arrived_packetCodeGameCurrentStatus(Body& body) {
    const auto table = OurPlayer::activeTable;
    const bool isRunning = body.readBoolean();
    if (!isRunning || !table) return;

    Snapshot snapshot;
    readTurn(body, snapshot);
    readTable(body, snapshot);
    auto melds = fields::list(body.readByte(), [&] {
        ReadMeld meld;
        meld.told.cards = fields::list(body.readByte(), [&] {
            ToldCard told{.card = readCard(body)};
            readUsedAs(body, told);
            told.owner = body.readByte();
            return told;
        });
        for (int& points : meld.points) points = body.readShort();
        return meld;
    });
    // The scores of earlier rounds are skipped. The next result contains all of them again.
    const int rounds = body.readShort();
    fields::list(rounds * table->seatCount() * 2, [&] { return body.readShort(); });
    fields::list(rounds * cardLists, [&] { return readFaces(body); });
    const auto connections = readConnections(body);

    resume(snapshot, connections);
    for (int index = 0; ReadMeld & meld : melds) {
        meld.told.index = index++;
        openMeldWithData(std::move(meld), CardInfo::none);
    }
    refreshTable();
}

// ---- Score

bool MasaEkraniTableZoneRummyS::arrived_packetCodeGameEndGeneralPoints(Body& body) {
    const auto table = OurPlayer::activeTable;
    if (!table) return false;
    const int seats = table->seatCount();
    RummyGameEnding ending;
    ending.isGameCompleted = body.readBoolean();
    const int finisher = body.readByte();
    for (int seat = 0; seat < seats; ++seat) ending.totalPoints[std::size_t(seat)] = body.readShort();
    ending.roundAmount = body.readShort();
    fields::list(ending.roundAmount, [&] {
        auto& melded = ending.meldPoints.emplace_back();
        auto& negative = ending.negativePoints.emplace_back();
        for (int seat = 0; seat < seats; ++seat) {
            melded.push_back(body.readShort());
            negative.push_back(body.readShort());
        }
        return 0;
    });
    ending.remainingCards = fields::list(
        ending.roundAmount, [&] { return fields::list(cardLists, [&] { return readFaces(body); }); });
    if (ending.isGameCompleted) {
        ending.endingType = body.readByte();
        ending.winnerSeat = body.readByte();
        for (int& gold : ending.earnings) gold = body.readInt();
        body.readInt();  // a bonus, which isn't shown
    }
    ending.players = table->players();
    ending.mySeat = table->mySeat;
    ending.isTeamGame = table->esliMi;
    ending.isQuickGame = table->isQuickGame;

    isGameOver = ending.isGameCompleted;
    for (int seat = 0; seat < seats; ++seat)
        game->totalPoints.set(seat, ending.totalPoints[std::size_t(seat)]);
    refreshAllKisiGostericiler();
    const double seconds = finisher == table->mySeat ? secondsAfterOurFinish : secondsAfterOthers;
    const bool isWon = isGameOver && ending.winnerSeat == table->mySeat;
    if (!isGameOver) popupTextGir("RoundFinish");
    gameStartAnimationPanel->makeInvisibleForSeconds(seconds + 0.01);
    endRoundAfter(seconds, [ending] { screens().makeGameEndingPanelRummyVisible(ending); });
    return isWon;
}
