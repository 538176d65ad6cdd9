#pragma once
#include "engine/Tools.h"

/** The chest that the player has started, as the server last reported it. The player can open it when its
 * time is over. */
struct RunningChest {
    int number = 0;  // 1 to 3, or 0 if no chest has been started
    double remainingMillis = 0;
    double arrivedAtMillis = 0;

    double timeLeft() const { return remainingMillis - (engine::Tools::getTimeInMillis() - arrivedAtMillis); }
};
