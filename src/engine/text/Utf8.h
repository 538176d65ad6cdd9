#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

/** Replaces each invalid byte of a UTF-8 text with U+FFFD. */
std::string validUtf8(std::string_view text);

std::u32string toCodePoints(std::string_view text);
std::string fromCodePoints(std::u32string_view text);

/** The index after the sign that begins at `start`. A letter with its accents is one sign, and so is an emoji
 * that consists of several characters. */
std::size_t endOfSign(std::u32string_view text, std::size_t start);

/** The length of a text in 16-bit units. Most emoji take two units. */
int lengthInUnits(std::string_view text);

/** The longest beginning of the text that has at most this many 16-bit units. No character is cut in half. */
std::string cutToUnits(std::string_view text, int units);

/** Makes one line of a text that another player wrote, with at most this many 16-bit units. Line breaks
 * become blanks, and marks that change the reading direction are removed. So the text can't look like a
 * message of somebody else. */
std::string oneLine(std::string_view text, int units);

/** True if nothing of the text can be seen, because it contains only blanks and invisible signs. */
bool isBlank(std::string_view text);

/** Compares two texts, but ignores upper and lower case. The result is below, equal to or above
 * zero, as with `strcmp`. */
int compareNoCase(std::string_view one, std::string_view other);

}  // namespace engine
