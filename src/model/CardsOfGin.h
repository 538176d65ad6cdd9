#pragma once
#include "model/CardsInPlay.h"
#include "rules/GinCompletedHandChecker.h"

/** A running round of Gin. This class also finds the melds in our hand. */
class CardsOfGin : public CardsInPlay {
public:
    /** True during the first turns of a round, when each player may take the open card or pass. Nobody may
     * draw from the stock during these turns. */
    bool isCardTakingPassingRound = true;

    /** Finds the melds in our hand. The player chooses the melds by arranging the cards, so only
     * cards that lie side by side can form a meld. */
    void findMelds();
    /** The result of the latest findMelds(). */
    const GinCompletedHandChecker& found() const { return checker; }
    /** Returns the index of the card's meld in the result of findMelds(), or -1. */
    int meldOf(const Card& card) const;
    /** Sorts our hand in the given order, then moves the best melds to its left end. */
    void sortHand(Order order) override;

    void clear() override;

private:
    std::vector<Card> knownHand() const;

    GinCompletedHandChecker checker;
    /** The cards that the latest findMelds() searched, by `setIndex`. */
    std::vector<int> searched;
};
