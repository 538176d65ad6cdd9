#pragma once
#include <vector>

#include "ui/pieces/GenericCardS.h"

/**
 * The places of the melds on the table, in design units. A single meld is in the middle; two melds
 * are to the left and right of the middle. Three or more melds fill rows from the left, and each new
 * row is above the previous one.
 */
struct MeldRows {
    MeldRows() = default;
    /** `melds` contains the number of cards in each meld. */
    explicit MeldRows(const std::vector<int>& melds);

    struct Place {
        Point first;
        double width;
        double middle() const { return first.x + width / 2; }
    };
    std::vector<Place> places;
    int count = 1;
    /** Where the next meld in the last row would begin. */
    double end = left;

    static constexpr Size card{GenericCardS::sizeInRummy.width * GenericCardS::meldTargetScale,
                               GenericCardS::sizeInRummy.height* GenericCardS::meldTargetScale};
    /** The distance from one card of a meld to the next.
     * The rank and one suit sign of each card stay visible. */
    static constexpr double step = card.width * 0.4;
    /** The melds stay between these limits, because there are badges at the window's edges. */
    static constexpr double left = 130, right = 1150;
    /** The lower edge of the lowest row. This row moves down when there is a second one. */
    static constexpr double foot = 253, lowerFoot = 302;
};
