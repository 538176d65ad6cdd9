#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"

/**
 * Finds the best melds of a Gin hand, and the card to discard. The best melds leave the least deadwood, which
 * is the sum of the points of all cards in no meld. Among equally good solutions, the one with the fewest
 * melds is chosen.
 */
class GinCompletedHandChecker {
public:
    /** If there are more than `handSize` cards, one of them is chosen as the discard. With `keepOrder`, the
     * player's order of the cards is kept. Runs must then rise to the right. The cards of a meld must be side
     * by side, except that another complete meld may be between them. */
    void isCompletedPreloader(std::vector<Card> cards, int handSize, bool keepOrder = false);

    bool isGin = false;     // at most one card is in no meld
    bool isBigGin = false;  // every card is in a meld
    std::optional<Card> cardToDropFinal;
    int deadwoodFinal = 999;              // points of the cards in no meld, without the discard
    int deadwoodFinalWithDropCard = 999;  // points of the cards in no meld, with the discard
    std::vector<std::vector<Card>> meldsFinal;
    std::vector<Card> cardsRemainingFinal;
};
