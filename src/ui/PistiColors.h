// The colours of Pişti's panels, which look like paper, and of the texts on them.
#pragma once
#include "facades/Vocabulary.h"

namespace pistiColors {
/** The slightly yellow white of the paper, and the colour of the lines on the paper. */
constexpr Color paper = 0xFFF9EA, paperLine = 0xE4D6B6;
/** For titles and other short texts. */
constexpr Color navy = 0x17406D;
/** For longer texts. */
constexpr Color ink = 0x1B2430;
/** For texts that can be tapped, for example green to add a friend and red to block a player. */
constexpr Color green = 0x1E8A3C, red = 0xC22F36;
}  // namespace pistiColors
