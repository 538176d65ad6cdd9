#pragma once
#include <vector>

/** What each level brings, from the second on. */
struct LevelReward {
    double gold = 0;
    /** It brings a thing instead, of which players see only the way into the treasure room. */
    bool hasItem = false;
    bool opensTreasureRoom = false;
};
using LevelRewards = std::vector<LevelReward>;
