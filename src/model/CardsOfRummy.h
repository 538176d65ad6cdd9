#pragma once
#include "model/CardsInPlay.h"
#include "rules/RummyValidMeldChecker.h"

/**
 * A running game of Rummy 500. In our turn we gather cards in a tray and lay them as a meld or to one that
 * lies there, whoever laid it. That shows at once; told() brings the server's word of every meld, and
 * undoMelds() takes back what it didn't confirm.
 */
class CardsOfRummy : public CardsInPlay {
public:
    void clear() override;

    /** Our take from the pile goes to the server with whatever we do next; until then it can be called off.
     */
    bool isTakeHeld = false;
    /** Who takes several cards must meld the deepest of them in this turn. */
    Record mustMeld() const;
    void undoTake() override;

    // ---- The tray

    Cards tray() const { return inArea(CardInfo::areaMELD); }
    void pick(const Record& card) { moveTo(card, CardInfo::areaMELD); }
    /** All but the card that must be melded. */
    void emptyTray();

    using Ways = std::vector<MeldCombination>;
    // How the cards of the tray can be laid: more than one way when jokers can stand for several cards.
    Ways waysToOpen() const;
    /** To the first meld that takes them. */
    Ways waysToLayOff() const;
    Ways waysToLayOff(int meld) const;

    // ---- Melds on the table

    struct Meld {
        Cards cards;
        /** What our side gets for it. */
        int ourPoints = 0;
    };
    /** In the order in which they were laid: the server names them by their place. */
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
    /** How a meld lies there by the server's word. What we laid later still waits for its own, what we laid
     * earlier was passed over. Gives the cards that we hadn't seen before. */
    Cards told(const ToldMeld& meld);

protected:
    bool isAceHigh() const override { return true; }
    void moveTo(const Record& card, int area) override;

private:
    enum class End { behind, before };
    Ways waysToLayOff(int meld, End end, const std::vector<Card>& cards) const;
    std::vector<Card> sortedTray(bool isAceHigh) const;
    void returnAll(const Cards& cards);
    /** After a change: empty melds go, and each card knows its place again. */
    void number();

    std::vector<Meld> laid;
    int lastMeldRequest = 0;
};
