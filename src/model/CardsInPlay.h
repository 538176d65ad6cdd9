#pragma once
#include "model/GameInPlay.h"
#include "model/Seats.h"

/** A running game of Gin or Rummy 500, by seat as the server counts. */
class CardsInPlay : public GameInPlay {
public:
    Seats<int> handCardAmounts{-1};
    Seats<int> totalPoints;

    int cardsInHandOf(int seat) const override { return handCardAmounts[seat]; }
    int pointsOf(int seat) const override { return totalPoints[seat]; }
};
