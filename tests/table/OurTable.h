#pragma once
#include "engine/headless/Robot.h"
#include "model/OurPlayer.h"

/** Where we sit. Whoever was sent away is stuck. */
inline Table& ourTable() {
    if (!OurPlayer::activeTable) throw engine::RobotStuck("we sit at no table");
    return *OurPlayer::activeTable;
}
