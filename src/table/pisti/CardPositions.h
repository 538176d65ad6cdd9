#pragma once
#include "facades/Vocabulary.h"

/** How the cards of the pile lie scattered: always the same way, at their own distances where there is room.
 */
class CardPositions {
public:
    /** Where the card of that slot has its corner, within the box that is free for corners. */
    static Point getCardTargetPosition(std::size_t slot, const Rectangle& box);
};
