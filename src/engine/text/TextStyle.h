#pragma once
#include <string>

#include "engine/drawing/Color.h"

namespace engine {

/** `left` means the left side for Arabic texts, too. */
enum class TextAlign { left, center, right };

/** How a text looks. All lengths are in design units. */
struct TextStyle {
    /** A family from the table in Fonts.cpp. Unknown names get the first family of the table. */
    std::string family = "Ubuntu";
    double size = 16;
    Color color = white;
    TextAlign align = TextAlign::left;
    /** Additional space between two lines. */
    double leading = 0;
    bool wordWrap = false;
    /** Colours the text by tags such as <font color='#RRGGBB'>…</font>. Never use this for texts
     * that other players wrote. */
    bool isMarkup = false;
    /** Leaves two design units free on all sides of the text. */
    bool hasGutter = true;
    bool isBold = false;

    bool operator==(const TextStyle&) const = default;
    double gutter() const { return hasGutter ? 2 : 0; }
};

}  // namespace engine
