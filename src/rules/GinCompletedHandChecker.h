#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"

/**
 * Finds the melds of a Gin hand that leave the least deadwood, and the card to discard. Of equally good
 * answers it gives the one with the fewest melds, then the one that trying card after card meets first.
 */
class GinCompletedHandChecker {
public:
    /**
     * A hand of more than `handSize` cards has one to discard. With `keepOrder` only cards that lie side by
     * side form melds, and runs only when they rise to the right.
     */
    void isCompletedPreloader(std::vector<Card> cards, int handSize, bool keepOrder = false);

    bool isGin = false;     // at most one card is in no meld
    bool isBigGin = false;  // every card is in a meld
    std::optional<Card> cardToDropFinal;
    int deadwoodFinal = 999;              // without the discard
    int deadwoodFinalWithDropCard = 999;  // with it
    std::vector<std::vector<Card>> meldsFinal;
    std::vector<Card> cardsRemainingFinal;
};
