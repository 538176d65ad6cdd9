#pragma once
#include <vector>

#include "ui/pieces/GenericCardS.h"

/** Where the opened melds stand: one in the middle, two left and right of it, more in rows from the left,
 * each new row above the one before. Design units. */
struct MeldRows {
    MeldRows() = default;
    /** By how many cards each meld has. */
    explicit MeldRows(const std::vector<int>& melds);

    struct Place {
        Point first;
        double width;
        double middle() const { return first.x + width / 2; }
    };
    std::vector<Place> places;
    int count = 1;
    /** Where the next meld of the last row would begin. */
    double end = left;

    static constexpr Size card{GenericCardS::sizeInRummy.width * GenericCardS::meldTargetScale,
                               GenericCardS::sizeInRummy.height* GenericCardS::meldTargetScale};
    /** Of its cards one sees the rank and a suit. */
    static constexpr double step = card.width * 0.4;
    /** At the window's edges stand badges. */
    static constexpr double left = 130, right = 1150;
    /** The foot of the lowest row. With a second one it stands lower. */
    static constexpr double foot = 253, lowerFoot = 302;
};
