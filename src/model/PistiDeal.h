#pragma once
#include <optional>
#include <string>
#include <vector>

#include "model/Card.h"
#include "model/GameInPlay.h"
#include "model/Seats.h"

/** A running game of Pişti: the deal that is played, and the points of those before. */
class PistiDeal : public GameInPlay {
public:
    using Cards = std::vector<Card>;
    /** As dealt: by slot, with holes where there is no card. */
    using DealtCards = std::vector<std::optional<Card>>;
    static constexpr int cardsInHand = 4;
    /** So many lie below the first card that everybody sees. */
    static constexpr int closedCards = 3;
    static Cards faceDown(int count) { return Cards(std::size_t(count), Card(0, 0, true)); }

    /** The pile, bottom first. */
    Cards groundCards;
    /** Our own hand; of the others only how many. */
    Seats<Cards> playerCards;
    /** Of the running deal, by seat: points of cards, how many piştis, and how many cards were taken. */
    Seats<int> tourNormalPoints, tourPistiPoints, tourCardAmounts;
    /** One entry for each finished deal of the game. */
    Seats<std::vector<int>> gameNormalPointsHistory, gamePistiPointsHistory;
    /** The running deal of the game; -1 before the first. */
    int which52 = -1;
    bool alreadySendCurrentTurnCard = false;

    void newGameStarting() override;
    /** The seat is free at once, and a bot sits down there while a deal is played. */
    void playerLeft(Table& table, int seat) const override;
    /** Of the whole game. */
    int pointsOf(int seat) const override { return InActiveTurnPlayerTotal(seat); }

    void newTurnStarting(Table& table, const Card& faceUp, const DealtCards& hand, int seatToMove);
    void addMidTurnCards(Table& table, const DealtCards& hand, int seatToMove);
    void removePlayerCard(const Table& table, int seat, const Card& card);
    /** Once a play. */
    void sendPlayCardRequestPacket(const Table& table, int position);
    void activeTurnFinishedSaveItToHistory(const Table& table);
    /** What the seat made of a finished deal. */
    void addToHistory(int seat, int pistis, int points);

    int InActiveTurnPistiPointOfPlayer(int seat) const { return tourPistiPoints[seat] * pointsOfPisti; }
    int InActiveTurnNormalPointOfPlayer(int seat) const { return tourNormalPoints[seat]; }
    int InActiveTurnNormalPlusPistiPointOfPlayer(int seat) const {
        return InActiveTurnNormalPointOfPlayer(seat) + InActiveTurnPistiPointOfPlayer(seat);
    }
    int InActiveTurnPlayerTotal(int seat) const;
    /** After its last play a deal stands in the history, though its values stay until the next one. */
    bool isRunning() const;
    /** "10 + 5", "20", "7" or "-". */
    static std::string produceSpecialPointString(int pistiPoints, int cardPoints);

private:
    static constexpr int pointsOfPisti = 10;
};
