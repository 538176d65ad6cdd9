#include "engine/text/Utf8.h"

#include <utf8proc.h>

namespace engine {
namespace {

constexpr char32_t replacement = 0xFFFD;

char32_t nextCodePoint(std::string_view& rest) {
    utf8proc_int32_t found = -1;
    const auto* bytes = reinterpret_cast<const utf8proc_uint8_t*>(rest.data());
    const auto length = utf8proc_iterate(bytes, static_cast<utf8proc_ssize_t>(rest.size()), &found);
    rest.remove_prefix(length > 0 ? static_cast<std::size_t>(length) : 1);
    return length > 0 ? static_cast<char32_t>(found) : replacement;
}

int unitsOf(char32_t character) { return character > 0xFFFF ? 2 : 1; }

}  // namespace

std::string validUtf8(std::string_view text) { return fromCodePoints(toCodePoints(text)); }

std::u32string toCodePoints(std::string_view text) {
    std::u32string characters;
    characters.reserve(text.size());
    while (!text.empty()) characters.push_back(nextCodePoint(text));
    return characters;
}

std::string fromCodePoints(std::u32string_view text) {
    std::string bytes;
    bytes.reserve(text.size());
    for (const char32_t character : text) {
        utf8proc_uint8_t encoded[4];
        const auto length = utf8proc_encode_char(static_cast<utf8proc_int32_t>(character), encoded);
        bytes.append(reinterpret_cast<const char*>(encoded), static_cast<std::size_t>(length));
    }
    return bytes;
}

std::size_t endOfSign(std::u32string_view text, std::size_t start) {
    utf8proc_int32_t state = 0;
    for (std::size_t i = start + 1; i < text.size(); ++i)
        if (utf8proc_grapheme_break_stateful(static_cast<utf8proc_int32_t>(text[i - 1]),
                                             static_cast<utf8proc_int32_t>(text[i]), &state))
            return i;
    return text.size();
}

int lengthInUnits(std::string_view text) {
    int units = 0;
    while (!text.empty()) units += unitsOf(nextCodePoint(text));
    return units;
}

std::string cutToUnits(std::string_view text, int units) {
    std::string_view rest = text;
    while (!rest.empty()) {
        const std::string_view before = rest;
        units -= unitsOf(nextCodePoint(rest));
        if (units < 0) return std::string(text.substr(0, text.size() - before.size()));
    }
    return std::string(text);
}

std::string oneLine(std::string_view text, int units) {
    const auto turnsDirection = [](char32_t sign) {
        return sign == 0x61C || sign == 0x200E || sign == 0x200F || (sign >= 0x202A && sign <= 0x202E) ||
               (sign >= 0x2066 && sign <= 0x2069);
    };
    const auto breaksLine = [](char32_t sign) {
        return sign < ' ' || sign == 0x7F || sign == 0x85 || sign == 0x2028 || sign == 0x2029;
    };
    std::u32string signs = toCodePoints(cutToUnits(text, units));
    std::erase_if(signs, turnsDirection);
    std::ranges::replace_if(signs, breaksLine, U' ');
    return fromCodePoints(signs);
}

bool isBlank(std::string_view text) {
    constexpr char32_t brailleWithoutDots = 0x2800;
    return std::ranges::all_of(toCodePoints(text), [](char32_t sign) {
        const auto& known = *utf8proc_get_property(static_cast<utf8proc_int32_t>(sign));
        return known.ignorable || known.category == UTF8PROC_CATEGORY_ZS || sign == brailleWithoutDots;
    });
}

int compareNoCase(std::string_view one, std::string_view other) {
    while (!one.empty() && !other.empty()) {
        const auto left = utf8proc_tolower(static_cast<utf8proc_int32_t>(nextCodePoint(one)));
        const auto right = utf8proc_tolower(static_cast<utf8proc_int32_t>(nextCodePoint(other)));
        if (left != right) return left < right ? -1 : 1;
    }
    return static_cast<int>(!one.empty()) - static_cast<int>(!other.empty());
}

}  // namespace engine
