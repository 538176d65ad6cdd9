#pragma once
#include <optional>
#include <string>

#include "model/Card.h"

/** A card of a running Gin or Rummy 500 game and its place on the table. It also records our moves with
 * this card that the server hasn't confirmed yet. */
struct CardInfo {
    static constexpr int none = -1;
    static constexpr int areaHAND = 1;
    static constexpr int areaTAKE = 2;        // the stock
    static constexpr int areaDROP = 3;        // the discard pile
    static constexpr int areaMELD = 4;        // the tray, where we collect cards before we lay them
    static constexpr int areaMELDFINAL = 50;  // the first meld on the table; the next ones have 51, 52, ...

    /** The card itself. It is face down while the client doesn't know its face. */
    Card card;
    /** The card that a joker represents while it is in a meld. */
    std::optional<Card> usedAs;
    const Card& face() const { return usedAs ? *usedAs : card; }

    int area = none;
    // The numbers by which the cards of an area are sorted. Some numbers can be missing. A card that leaves
    // our hand keeps its `position`, so that it can return to its old place.
    int position = none;          // order in our hand
    int positionAtGround = none;  // order in the discard pile, 0 at the bottom
    int positionAtMeld = none;    // order in the tray or in a meld on the table

    // Where the card was before our request to take or to discard it. `none`: no request is waiting
    // for the server's answer.
    int originAreaUsedAtTakeRequests = none;
    int takeRequestPositionAtGroundCache = none;  // order in the discard pile before we took the card
    int originAreaUsedAtDropRequests = none;
    /** The number of our unanswered request to lay this card in a meld, or `none`. Later
     * requests have higher numbers. */
    int meldRequest = none;
    /** The seat of the player who laid the card in a meld. */
    int owner = none;

    bool isInHand() const { return area == areaHAND; }
    bool isMelded() const { return area >= areaMELDFINAL; }
    bool isTakeWaiting() const { return originAreaUsedAtTakeRequests != none; }
    bool isDiscardWaiting() const { return originAreaUsedAtDropRequests != none; }
    bool isMeldWaiting() const { return meldRequest != none; }
    /** True for a card that we have taken from the stock, until the server sends its face. */
    bool isUnknownYet() const { return originAreaUsedAtTakeRequests == areaTAKE; }

    /** Returns the number by which the card is sorted within its current area. */
    int getPosition() const;
    /** Returns a text for error reports. */
    std::string getAsText() const;
};
