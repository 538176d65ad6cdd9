#pragma once
#include <string>

#include "engine/drawing/Color.h"

namespace engine {

/** Left also for Arabic. */
enum class TextAlign { left, center, right };

/** How a text looks. Lengths are stage pixels. */
struct TextStyle {
    /** A family of the table in Fonts.cpp; unknown ones look like the first. */
    std::string family = "Ubuntu";
    double size = 16;
    Color color = white;
    TextAlign align = TextAlign::left;
    /** More room between two lines. */
    double leading = 0;
    bool wordWrap = false;
    /** Reads <font color='#RRGGBB'>…</font>. Never for texts that others wrote. */
    bool isMarkup = false;
    /** Two pixels free on all sides. */
    bool hasGutter = true;
    bool isBold = false;

    bool operator==(const TextStyle&) const = default;
    double gutter() const { return hasGutter ? 2 : 0; }
};

}  // namespace engine
