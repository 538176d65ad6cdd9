#pragma once
#include <vector>

/** The reward for reaching a level. A list of rewards begins with level 2. */
struct LevelReward {
    double gold = 0;
    /** The level gives an item instead of gold. The client shows only one kind of item: the access to the
     * treasure room. */
    bool hasItem = false;
    bool opensTreasureRoom = false;
};
using LevelRewards = std::vector<LevelReward>;
