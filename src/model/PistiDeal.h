#pragma once
#include <optional>
#include <string>
#include <vector>

#include "model/Card.h"
#include "model/GameInPlay.h"
#include "model/Seats.h"

/** A running game of Pişti: the cards of the current deal, and the points of the deals before. */
class PistiDeal : public GameInPlay {
public:
    using Cards = std::vector<Card>;
    /** A hand that the server has dealt, by slot. A slot can be empty. */
    using DealtCards = std::vector<std::optional<Card>>;
    static constexpr int cardsInHand = 4;
    /** At the start of a deal, this many face-down cards lie below the first open card. */
    static constexpr int closedCards = 3;
    static Cards faceDown(int count) { return Cards(std::size_t(count), Card(0, 0, true)); }

    /** The pile on the table, from the bottom to the top. */
    Cards groundCards;
    /** The hands by seat. Only our own cards are known. The other hands contain face-down cards. */
    Seats<Cards> playerCards;
    /** The results of the current deal by seat: the points for cards, the number of piştis, and the number of
     * captured cards. A pişti is a bonus for capturing a single card with a card of the same rank. */
    Seats<int> tourNormalPoints, tourPistiPoints, tourCardAmounts;
    /** The points of the finished deals, by seat. Each list has one entry for each deal. */
    Seats<std::vector<int>> gameNormalPointsHistory, gamePistiPointsHistory;
    /** The number of the current deal in this game, from 0. It is -1 before the first deal. */
    int which52 = -1;
    bool alreadySendCurrentTurnCard = false;

    void newGameStarting() override;
    /** Removes the player from the seat at once, even if a game is running. During a deal, a computer player
     * takes the seat. */
    void playerLeft(Table& table, int seat) const override;
    /** Returns the seat's points in the whole game, including the current deal. */
    int pointsOf(int seat) const override { return InActiveTurnPlayerTotal(seat); }

    void newTurnStarting(Table& table, const Card& faceUp, const DealtCards& hand, int seatToMove);
    void addMidTurnCards(Table& table, const DealtCards& hand, int seatToMove);
    void removePlayerCard(const Table& table, int seat, const Card& card);
    /** Asks the server to play our card. Does nothing if we have already asked in this turn. */
    void sendPlayCardRequestPacket(const Table& table, int position);
    void activeTurnFinishedSaveItToHistory(const Table& table);
    /** Adds the seat's result of a finished deal to the history. `pistis` is the number of bonuses for
     * capturing a single card with a card of the same rank. `points` doesn't include these bonuses. */
    void addToHistory(int seat, int pistis, int points);

    int InActiveTurnPistiPointOfPlayer(int seat) const { return tourPistiPoints[seat] * pointsOfPisti; }
    int InActiveTurnNormalPointOfPlayer(int seat) const { return tourNormalPoints[seat]; }
    int InActiveTurnNormalPlusPistiPointOfPlayer(int seat) const {
        return InActiveTurnNormalPointOfPlayer(seat) + InActiveTurnPistiPointOfPlayer(seat);
    }
    int InActiveTurnPlayerTotal(int seat) const;
    /** True until the current deal is stored in the history. After that, its points must
     * not be added a second time. */
    bool isRunning() const;
    /** Returns the points as a text, such as "10 + 5", "20" or "-". */
    static std::string produceSpecialPointString(int pistiPoints, int cardPoints);

private:
    static constexpr int pointsOfPisti = 10;
};
