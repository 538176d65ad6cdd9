#include "engine/text/TextMarkup.h"

#include "engine/text/Utf8.h"

namespace engine {
namespace {

/**
 * Reads a tag step by step. Each function reads one part of the tag, and returns false or nothing if
 * this part is missing.
 */
class TagReader {
public:
    explicit TagReader(std::u32string_view text) : rest(text), whole(text.size()) {}

    bool word(std::string_view expected) {
        if (rest.size() < expected.size()) return false;
        for (std::size_t i = 0; i < expected.size(); ++i) {
            const char32_t letter = rest[i] >= 'A' && rest[i] <= 'Z' ? rest[i] + ('a' - 'A') : rest[i];
            if (letter != static_cast<char32_t>(expected[i])) return false;
        }
        rest.remove_prefix(expected.size());
        return true;
    }
    bool blanks() {
        const std::size_t count = std::min(rest.find_first_not_of(U' '), rest.size());
        rest.remove_prefix(count);
        return count > 0;
    }
    std::optional<Color> color() {
        Color value = 0;
        for (int i = 0; i < 6; ++i) {
            const std::size_t digit = rest.empty()
                                          ? std::u32string::npos
                                          : std::u32string_view(U"0123456789abcdefABCDEF").find(rest[0]);
            if (digit == std::u32string::npos) return {};
            value = value * 16 + static_cast<Color>(digit < 16 ? digit : digit - 6);
            rest.remove_prefix(1);
        }
        return value;
    }
    std::size_t length() const { return whole - rest.size(); }

private:
    std::u32string_view rest;
    std::size_t whole;
};

struct Tag {
    std::optional<Color> color;  // empty for an end tag, which ends the innermost colour
    std::size_t length;
};

std::optional<Tag> tagAt(std::u32string_view text) {
    TagReader end(text);
    if (end.word("</font") && (end.blanks(), end.word(">"))) return Tag{{}, end.length()};

    TagReader tag(text);
    if (!tag.word("<font") || !tag.blanks() || !tag.word("color")) return {};
    tag.blanks();
    if (!tag.word("=")) return {};
    tag.blanks();
    const std::string_view quote = tag.word("'") ? "'" : "\"";
    if (quote == "\"" && !tag.word(quote)) return {};
    if (!tag.word("#")) return {};
    const auto color = tag.color();
    if (!color || !tag.word(quote)) return {};
    tag.blanks();
    if (!tag.word(">")) return {};
    return Tag{color, tag.length()};
}

}  // namespace

ColoredText readMarkup(std::string_view text) {
    const std::u32string typed = toCodePoints(text);
    ColoredText result;
    std::vector<Color> open;
    for (std::size_t i = 0; i < typed.size();) {
        if (typed[i] == '<') {
            const auto tag = tagAt(std::u32string_view(typed).substr(i));
            if (tag && (tag->color || !open.empty())) {
                if (tag->color)
                    open.push_back(*tag->color);
                else
                    open.pop_back();
                i += tag->length;
                continue;
            }
        }
        result.characters += typed[i++];
        result.colors.push_back(open.empty() ? std::nullopt : std::optional(open.back()));
    }
    return result;
}

}  // namespace engine
