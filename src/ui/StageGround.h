#pragma once
#include <cmath>

#include "ui/DesignArea.h"
#include "ui/DesignUnits.h"

/** The size of most background pictures of screens, in design units. A background picture is centred in the
 * window. If the window is wider or higher than the picture, the picture is enlarged. */
constexpr Size usualGround{1920, 1080};

inline Rectangle placeOfGround(const Rectangle& screen, Size own = usualGround) {
    const double growth = std::max({1.0, screen.width / own.width, screen.height / own.height});
    const auto even = [growth](double size) { return 2 * std::ceil(size * growth / 2); };
    return around(screen.centre(), {even(own.width), even(own.height)});
}

/** Returns the rectangle of the whole window, measured from the corner of the design area. */
inline Rectangle screenAroundDesign() {
    return {fromLeft(0), fromTop(0), designWidth + 2 * Start::paddingWidth,
            designHeight + 2 * Start::paddingHeight};
}

/** Adds a background picture that covers the whole window. The upper left corner of `to` must be that of the
 * design area. The picture is fitted again whenever the size of the window changes. */
inline Ref<Image> addGround(Control& to, const engine::TextureRef& slot, Size own = usualGround) {
    const auto ground = addPicture(to, slot, placeOfGround(screenAroundDesign(), own));
    to.stage()->on(Event::resize, &to,
                   [ground, own] { placed(ground, placeOfGround(screenAroundDesign(), own)); });
    return ground;
}
