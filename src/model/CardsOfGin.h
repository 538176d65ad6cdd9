#pragma once
#include "model/CardsInPlay.h"
#include "rules/GinCompletedHandChecker.h"

/** A running round of Gin: what our hand is worth, and whether the open card is still on offer. */
class CardsOfGin : public CardsInPlay {
public:
    /** At first both players may take the open card or pass; until then the stock is closed. */
    bool isCardTakingPassingRound = true;

    /** Only cards side by side form melds: those that the player has put together. */
    void findMelds();
    /** As the latest search left it. */
    const GinCompletedHandChecker& found() const { return checker; }
    /** Which of the found melds the card is in, or -1. */
    int meldOf(const Card& card) const;
    /** The best melds come first, wherever their cards lay; the rest follows in that order. */
    void sortHand(Order order) override;

    void clear() override;

private:
    std::vector<Card> knownHand() const;

    GinCompletedHandChecker checker;
    /** The hand of the latest search. */
    std::vector<int> searched;
};
