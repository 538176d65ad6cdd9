#pragma once
#include "engine/Tools.h"

/** The chest that is being opened, as the server last told. */
struct RunningChest {
    int number = 0;  // from 1; 0 while all are shut
    double remainingMillis = 0;
    double arrivedAtMillis = 0;

    double timeLeft() const { return remainingMillis - (engine::Tools::getTimeInMillis() - arrivedAtMillis); }
};
