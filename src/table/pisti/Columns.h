#pragma once
#include <string>
#include <vector>

#include "model/PistiDeal.h"

/** Who stands where when points are listed: one side of the table, then the other. */
inline std::vector<int> seatsByColumn(int playerAmount) {
    return playerAmount == 2 ? std::vector{0, 1} : std::vector{0, 2, 1, 3};
}

/** Of the deal that is played. */
inline std::string runningPoints(const PistiDeal& deal, int seat) {
    return PistiDeal::produceSpecialPointString(deal.InActiveTurnPistiPointOfPlayer(seat),
                                                deal.InActiveTurnNormalPointOfPlayer(seat));
}
