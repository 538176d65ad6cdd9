#pragma once
#include <optional>
#include <string>

#include "model/Card.h"

/** A card of a Gin or Rummy game: where it lies, and which of its moves still wait for the server's echo. */
struct CardInfo {
    static constexpr int none = -1;
    static constexpr int areaHAND = 1;
    static constexpr int areaTAKE = 2;        // stock
    static constexpr int areaDROP = 3;        // discard pile
    static constexpr int areaMELD = 4;        // tray, where a meld is put together before it is sent
    static constexpr int areaMELDFINAL = 50;  // opened meld n lies in area 50 + n

    /** Face down until we know it. */
    Card card;
    /** What a joker stands for while it lies in a meld. */
    std::optional<Card> usedAs;
    const Card& face() const { return usedAs ? *usedAs : card; }

    int area = none;
    // Its order in each kind of area; gaps don't matter. Whoever leaves our hand keeps the place there.
    int position = none;          // in the hand
    int positionAtGround = none;  // in the discard pile, 0 at the bottom
    int positionAtMeld = none;    // in the tray or in an opened meld

    // Requests that wait for their echo
    int originAreaUsedAtTakeRequests = none;
    int takeRequestPositionAtGroundCache = none;  // its place in the pile before that take
    int originAreaUsedAtDropRequests = none;
    /** Which of our melds brought it to the table, counted in the order in which we laid them. */
    int meldRequest = none;
    /** The seat that laid it. */
    int owner = none;

    bool isInHand() const { return area == areaHAND; }
    bool isMelded() const { return area >= areaMELDFINAL; }
    bool isTakeWaiting() const { return originAreaUsedAtTakeRequests != none; }
    bool isDiscardWaiting() const { return originAreaUsedAtDropRequests != none; }
    bool isMeldWaiting() const { return meldRequest != none; }
    /** From the stock, and not yet shown to us. */
    bool isUnknownYet() const { return originAreaUsedAtTakeRequests == areaTAKE; }

    /** The place within the area where it lies now. */
    int getPosition() const;
    /** For error reports. */
    std::string getAsText() const;
};
