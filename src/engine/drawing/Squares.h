#pragma once
#include <algorithm>
#include <array>
#include <cstdint>

#include "engine/drawing/Geometry.h"

namespace engine {

/**
 * Remembers which of 32 x 32 squares of a frame are covered. This is a quick way to see that two
 * things don't overlap.
 */
class Squares {
public:
    struct Block {
        std::uint32_t columns;  // one bit for each column
        std::size_t top, bottom;
    };
    static Block under(const Rectangle& box, Size picture) {
        const auto square = [](double place, double whole) {
            return static_cast<std::size_t>(std::clamp(place / whole * across, 0.0, across - 1.0));
        };
        const auto left = square(box.x, picture.width), right = square(box.right(), picture.width);
        return {~0U << left & ~0U >> (across - 1 - right), square(box.y, picture.height),
                square(box.bottom(), picture.height)};
    }

    bool cover(const Block& block) const {
        for (std::size_t row = block.top; row <= block.bottom; ++row)
            if (rows[row] & block.columns) return true;
        return false;
    }
    void add(const Block& block) {
        for (std::size_t row = block.top; row <= block.bottom; ++row) rows[row] |= block.columns;
    }
    void clear() { rows = {}; }

private:
    static constexpr std::size_t across = 32;
    std::array<std::uint32_t, across> rows{};
};

}  // namespace engine
