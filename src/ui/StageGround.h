#pragma once
#include <cmath>

#include "ui/DesignUnits.h"

/**
 * The place in the design area of a picture that lies behind everything: in the middle, with its own size or,
 * in a window of an unusual shape, as much larger as it takes to leave nothing bare.
 */
inline Rectangle placeOfGround(Size own) {
    constexpr Size design{1280, 720};
    const double growth = std::max({1.0, (design.width + 2 * Start::paddingWidth) / own.width,
                                    (design.height + 2 * Start::paddingHeight) / own.height});
    const auto even = [growth](double size) { return 2 * std::ceil(size * growth / 2); };
    return around({design.width / 2, design.height / 2}, {even(own.width), even(own.height)});
}
