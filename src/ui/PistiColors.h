// Pişti's papers, and what they are written in.
#pragma once
#include "facades/Vocabulary.h"

namespace pistiColors {
/** Warm as a score card, with soft lines. */
constexpr Color paper = 0xFFF9EA, paperLine = 0xE4D6B6;
/** Titles, and what leads on. */
constexpr Color navy = 0x17406D;
/** Longer texts. */
constexpr Color ink = 0x1B2430;
/** What can be tapped, by what comes of it. */
constexpr Color green = 0x1E8A3C, red = 0xC22F36;
}  // namespace pistiColors
