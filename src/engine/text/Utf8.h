#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

/** The same text, with U+FFFD in place of whatever is not UTF-8. */
std::string validUtf8(std::string_view text);

std::u32string toCodePoints(std::string_view text);
std::string fromCodePoints(std::u32string_view text);

/** Where the sign that starts there ends: a letter with its accents, or an emoji of several parts. */
std::size_t endOfSign(std::u32string_view text, std::size_t start);

/** How many 16-bit units the text takes: an emoji counts two. */
int lengthInUnits(std::string_view text);

/** The longest start of the text of at most that many 16-bit units, never cut inside a character. */
std::string cutToUnits(std::string_view text, int units);

/** What others wrote, as one line that can't look like another's: without line breaks and the marks that turn
 * its direction, and of at most that many units. */
std::string oneLine(std::string_view text, int units);

/** Nothing of it can be seen. */
bool isBlank(std::string_view text);

/** Below, at or above zero, as strcmp: by simple Unicode case folding, for stable sorts of names. */
int compareNoCase(std::string_view one, std::string_view other);

}  // namespace engine
