#pragma once
#include <array>

#include "server/games/Cards.h"
#include "server/games/Game.h"
#include "server/saloons/Table.h"

namespace server {

/** The common base of Rummy 500 and Gin Rummy. In each turn, a player takes cards from the stock or the
 * discard pile, and ends the turn with a discard. */
class CardGame : public Game {
public:
    using Game::Game;

    void begin() override;
    void move(int asking, int code, const Fields& move) override;
    void seatChangedHands(int changed) override;

protected:
    enum Area { stockArea = 2, pileArea = 3 };
    static constexpr int nobody = -1;
    struct Hand {
        std::vector<Card> cards;
        int total = 0;  // the points of the earlier rounds
    };

    // Each game overrides some of these functions
    virtual int totalOf(int each) const { return handOf(each).total; }
    virtual int handSize() const = 0;
    virtual bool hasJokers() const { return false; }
    virtual void roundBegins() = 0;
    virtual void addToDeal(Message&) const {}
    virtual void askToTake(const Fields& move) = 0;
    /** Handles a request of the player that is neither a take nor a discard. */
    virtual void askForMore(int code, const Fields& move) = 0;
    /** Whether the round ends now. Called after every discard. */
    virtual bool isRoundOver() const = 0;
    /** Ends the round, for example because the stock is empty. */
    virtual void endRound() = 0;

    /** Moves the top `count` cards of the stock or the discard pile into the player's hand. Only players of
     * Rummy 500 can take several cards: a card in the discard pile together with all cards that were
     * discarded after it. */
    void take(int area, std::size_t count = 1);
    void discard(Card card, int missesLeft = 0);
    void startTurn(int next);
    void runOutOfTime() override;
    /** Clears the table and deals the next round after this time. The next seat begins. */
    void dealAgainIn(double milliseconds);

    /** Finds a card in the hand of the player whose turn it is. Throws BadPacket if the card isn't there. */
    Card ownCard(int set) const;
    Hand& handOf(int each) { return hands[static_cast<std::size_t>(each)]; }
    const Hand& handOf(int each) const { return hands[static_cast<std::size_t>(each)]; }
    bool isTaken(int each) const { return !table.seats[static_cast<std::size_t>(each)].isFree(); }
    /** Adds the number of cards. Then adds the face of each card and its `set`, which no other card has. */
    static void addCards(Message& message, const std::vector<Card>& cards);
    /** Adds the state of the round for the player at the seat `own`. This includes the player's own cards,
     * but only the number of cards in the other hands. */
    void addTable(Message& state, int own) const;

    std::array<Hand, 4> hands;
    std::vector<Card> stock;  // the next card is the last element
    std::vector<Card> pile;   // the open card is the last element
    int turn = 1;
    int seat = 0;  // whose turn it is
    bool hasTaken = false;
    bool isPlaying = false;  // false between two rounds

private:
    void deal();
    void askToDiscard(int set);
    /** The card that the server discards when the player's time has run out. It is the last card that
     * isn't a joker, if there is one. */
    Card forcedDiscard() const;

    int first = 0;  // the seat that begins the round
};

}  // namespace server
