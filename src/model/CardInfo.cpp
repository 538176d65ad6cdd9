/*
 * Picks the sort number that belongs to a card's current area and writes the card's state as text.
 */
#include "model/CardInfo.h"

#include <fmt/format.h>

// Areas 50, 51 and above are melds on the table. The hand, the stock and `none` use `position`.
int CardInfo::getPosition() const {
    if (area == areaDROP) return positionAtGround;
    if (area == areaMELD || area >= areaMELDFINAL) return positionAtMeld;
    return position;
}

std::string CardInfo::getAsText() const {
    // A meld request stores no origin, so a waiting one is reported as coming from the hand.
    return fmt::format("area {} pos {} oareaDrop {} oareaTake {} oareaMeld {} takeGCache {} posG {} posM {}",
                       area, position, originAreaUsedAtDropRequests, originAreaUsedAtTakeRequests,
                       isMeldWaiting() ? areaHAND : none, takeRequestPositionAtGroundCache, positionAtGround,
                       positionAtMeld);
}
