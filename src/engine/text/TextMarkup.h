#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/drawing/Color.h"

namespace engine {

/** Letters, and the colour of each that has one of its own; no colours at all for plain text. */
struct ColoredText {
    std::u32string characters;
    std::vector<std::optional<Color>> colors;
};

/**
 * Reads <font color='#RRGGBB'>…</font>: inner colours win, a missing end tag colours to the end. Everything
 * else is shown as it was typed.
 */
ColoredText readMarkup(std::string_view text);

}  // namespace engine
