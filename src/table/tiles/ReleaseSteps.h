#pragma once

/**
 * The steps that follow when the player releases a tile. Error reports contain the number of the last step.
 */
enum class Release {
    begun = 0,
    held = 10,
    atTable = 40,
    mayPlace = 50,
    searching = 55,
    slotFound = 60,
    moved = 80,
    taken = 85,
    placed = 100,
    // The steps from `mayDiscard` to `showingTwin` exist only in Okey. They follow when the player releases a
    // tile beside the rack.
    mayDiscard = 101,
    discarding = 110,
    discarded = 120,
    mayFinish = 130,
    checking = 145,
    unfinished = 150,
    finished = 160,
    mayShowTwin = 200,
    showingTwin = 220,
    done = 300
};
void reached(Release step);
