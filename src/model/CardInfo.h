#pragma once
#include <string>

/** Where a card lies on a Gin or Rummy table, and which of its moves still wait for the server's echo. */
struct CardInfo {
    static constexpr int areaHAND = 1;
    static constexpr int areaTAKE = 2;        // stock
    static constexpr int areaDROP = 3;        // discard pile
    static constexpr int areaMELD = 4;        // tray, where a meld is put together before it is sent
    static constexpr int areaMELDFINAL = 50;  // opened meld n lies in area 50 + n

    int position = -1;  // in the hand
    int area = -1;
    double originalPositionX = 0;  // where it rests, and returns to after a drag or an undo
    double originalPositionY = 0;
    int originAreaUsedAtMeldRequests = -1;  // -1: no such request is waiting
    int originAreaUsedAtDropRequests = -1;
    int originAreaUsedAtTakeRequests = -1;
    int takeRequestPositionAtGroundCache = -1;  // its place in the pile before an unconfirmed take
    int positionAtGround = -1;                  // in the discard pile, 0 at the bottom
    int positionAtMeld = -1;                    // in the tray or an opened meld

    /** The place within the area where it lies now. */
    int getPosition() const;
    /** For error reports. */
    std::string getAsText() const;
};
