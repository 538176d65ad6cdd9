#pragma once
#include <cstdint>
#include <memory>

#include "facades/Vocabulary.h"

class Player;

/** Gold that a seat won, of which a part may be a bonus. */
struct Earnings {
    /** Splits off the bonus, unless the sum is so large that it is shown whole. */
    static Earnings withBonus(std::int64_t sum, std::int64_t bonus);
    /** "1.000 + 500" */
    std::string text() const;

    /** In design units. */
    struct Place {
        double coinLeft, textLeft, middle, width;
        double coinSize = 31;
        double textSize = 16;
    };
    /** A coin and the sum beside it, struck out where a bot won it for somebody who left. */
    void addTo(Container& parent, const Place& place, const std::shared_ptr<Player>& player) const;

    // Wide, since a sum may lie at one end of the server's range and the bonus at the other.
    std::int64_t base = 0, bonus = 0;
};
