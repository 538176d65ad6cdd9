#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"

/**
 * Finds the melds of a Gin hand that leave the least deadwood, and the card to discard. Among equally good
 * solutions it chooses the one with the fewest melds.
 */
class GinCompletedHandChecker {
public:
    /**
     * If there are more than `handSize` cards, one of them is chosen as the discard. With `keepOrder`, the
     * player's order of the cards is kept: runs must rise to the right, and only complete other melds may be
     * between two cards of a meld.
     */
    void isCompletedPreloader(std::vector<Card> cards, int handSize, bool keepOrder = false);

    bool isGin = false;     // at most one card is in no meld
    bool isBigGin = false;  // every card is in a meld
    std::optional<Card> cardToDropFinal;
    int deadwoodFinal = 999;              // points of the cards in no meld, without the discard
    int deadwoodFinalWithDropCard = 999;  // points of the cards in no meld, with the discard
    std::vector<std::vector<Card>> meldsFinal;
    std::vector<Card> cardsRemainingFinal;
};
