#pragma once
#include <cstdint>
#include <memory>

#include "facades/Vocabulary.h"

class Player;

/** The gold that a seat has won. A part of it may be a bonus. */
struct Earnings {
    /** Splits the sum into a base and a bonus. A very large sum isn't split. */
    static Earnings withBonus(std::int64_t sum, std::int64_t bonus);
    /** For example "1.000 + 500": the base and the bonus. */
    std::string text() const;

    /** Where the coin and the sum are drawn, in design units. */
    struct Place {
        double coinLeft, textLeft, middle, width;
        double coinSize = 31;
        double textSize = 16;
    };
    /** Draws a coin with the sum beside it. The sum is struck out if a computer player won it for a player
     * who has left. */
    void addTo(Container& parent, const Place& place, const std::shared_ptr<Player>& player) const;

    // 64 bits, because the difference between a sum and its bonus may not fit into 32 bits.
    std::int64_t base = 0, bonus = 0;
};
