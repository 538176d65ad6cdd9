#include "model/TilesOf101.h"

int TilesOf101::findEmptyPosition() const {
    const auto isFreeBeside = [this](int slot, int distance) {
        const int beside = slot + distance, row = slot / rack().rowLength;
        return beside < 0 || beside / rack().rowLength != row || isFree(beside);
    };
    int best = noSlot;
    for (int slot = 0; slot < rack().slots; ++slot) {
        if (!isFree(slot)) continue;
        if (isFreeBeside(slot, -1) && isFreeBeside(slot, 1)) return slot;
        if (best == noSlot || (isFreeBeside(slot, -2) && isFreeBeside(slot, 2))) best = slot;
    }
    return best;
}
