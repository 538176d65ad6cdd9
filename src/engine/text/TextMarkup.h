#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/drawing/Color.h"

namespace engine {

/** A text, and the colour of each letter that has one of its own. `colors` is empty for plain text. */
struct ColoredText {
    std::u32string characters;
    std::vector<std::optional<Color>> colors;
};

/** Reads texts with <font color='#RRGGBB'>…</font>. Inner colours replace outer ones. If the end tag is
 * missing, the colour applies to the rest of the text. Everything else is shown as it was typed. */
ColoredText readMarkup(std::string_view text);

}  // namespace engine
