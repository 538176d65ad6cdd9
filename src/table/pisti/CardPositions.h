#pragma once
#include "facades/Vocabulary.h"

/**
 * Scatters the cards of the pile over the table, always in the same way. If there is
 * little room, the cards are closer together.
 */
class CardPositions {
public:
    /** The upper left corner of the card in this slot. `box` is the area in which these corners may be. */
    static Point getCardTargetPosition(std::size_t slot, const Rectangle& box);
};
