#pragma once
#include "model/CardsInPlay.h"
#include "rules/RummyValidMeldChecker.h"

/**
 * A running game of Rummy 500. In our turn, we collect cards in a tray. Then we lay them as a new meld or add
 * them to any meld on the table, and the client shows this at once. When the server reports a meld, told()
 * corrects it. undoMelds() takes back the cards that the server hasn't confirmed.
 */
class CardsOfRummy : public CardsInPlay {
public:
    void clear() override;

    /** True if we have taken cards from the discard pile, but the client hasn't sent this move to the server
     * yet. The client sends it with our next move. Until then, we can undo it. */
    bool isTakeHeld = false;
    /** Returns the card that we must meld in this turn, or null. If we take several cards from the discard
     * pile, we must meld the deepest one. */
    Record mustMeld() const;
    void undoTake() override;

    // ---- The tray

    Cards tray() const { return inArea(CardInfo::areaMELD); }
    void pick(const Record& card) { moveTo(card, CardInfo::areaMELD); }
    /** Returns the cards of the tray to our hand, except a card that must be melded. */
    void emptyTray();

    using Ways = std::vector<MeldCombination>;
    // All ways to lay the tray's cards as a new meld. There are several ways if a joker can represent
    // different cards.
    Ways waysToOpen() const;
    /** Returns the ways to add the tray's cards to the first meld on the table where these cards fit. */
    Ways waysToLayOff() const;
    Ways waysToLayOff(int meld) const;

    // ---- Melds on the table

    struct Meld {
        Cards cards;
        /** The points that our side gets for its cards in this meld. */
        int ourPoints = 0;
    };
    /** The melds in the order in which they were laid. Packets name a meld by its index in this list. */
    const std::vector<Meld>& melds() const { return laid; }

    void lay(const MeldCombination& way, int ourSeat);
    using CardsInPlay::lay;
    void undoMelds() override;

    struct ToldCard {
        Card card;
        std::optional<Card> usedAs;
        int owner = CardInfo::none;
    };
    struct ToldMeld {
        int index = 0;
        std::vector<ToldCard> cards;
        int ourPoints = 0;
    };
    /**
     * Corrects a meld after the server has reported its cards. Returns the cards that are new to the client.
     *
     * The server answers our requests to lay cards one after the other. So if the report contains a card from
     * one of our requests, the server has answered this request and all earlier ones. Cards of the answered
     * requests that aren't in the report return to our hand. Cards of later requests stay on the table.
     */
    Cards told(const ToldMeld& meld);

protected:
    bool isAceHigh() const override { return true; }
    void moveTo(const Record& card, int area) override;

private:
    enum class End { behind, before };
    Ways waysToLayOff(int meld, End end, const std::vector<Card>& cards) const;
    std::vector<Card> sortedTray(bool isAceHigh) const;
    void returnAll(const Cards& cards);
    /** Called after each change of the melds. Removes empty melds and updates the place of each card. */
    void number();

    std::vector<Meld> laid;
    int lastMeldRequest = 0;
};
