#pragma once
#include <string>
#include <vector>

#include "model/PistiDeal.h"

/** The seats in the order in which their points are shown: first one team, then the other. */
inline std::vector<int> seatsByColumn(int playerAmount) {
    return playerAmount == 2 ? std::vector{0, 1} : std::vector{0, 2, 1, 3};
}

/** The points of this seat in the running deal, as a text such as "10 + 5". */
inline std::string runningPoints(const PistiDeal& deal, int seat) {
    return PistiDeal::produceSpecialPointString(deal.InActiveTurnPistiPointOfPlayer(seat),
                                                deal.InActiveTurnNormalPointOfPlayer(seat));
}
