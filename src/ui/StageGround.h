#pragma once
#include <cmath>

#include "ui/DesignArea.h"
#include "ui/DesignUnits.h"

// Pictures that lie behind everything: in the middle of the screen, with their own size or, in a window of an
// unusual shape, as much larger as it takes to leave nothing bare.

constexpr Size usualGround{1920, 1080};

inline Rectangle placeOfGround(const Rectangle& screen, Size own = usualGround) {
    const double growth = std::max({1.0, screen.width / own.width, screen.height / own.height});
    const auto even = [growth](double size) { return 2 * std::ceil(size * growth / 2); };
    return around(screen.centre(), {even(own.width), even(own.height)});
}

/** The whole screen, as what is laid out in the design area sees it. */
inline Rectangle screenAroundDesign() {
    return {fromLeft(0), fromTop(0), designWidth + 2 * Start::paddingWidth,
            designHeight + 2 * Start::paddingHeight};
}

/** For a screen in the design area; it follows the window. */
inline Ref<Image> addGround(Control& to, const engine::TextureRef& slot, Size own = usualGround) {
    const auto ground = addPicture(to, slot, placeOfGround(screenAroundDesign(), own));
    to.stage()->on(Event::resize, &to,
                   [ground, own] { placed(ground, placeOfGround(screenAroundDesign(), own)); });
    return ground;
}
