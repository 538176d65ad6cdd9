#include "engine/text/TextParagraph.h"

#include <fribidi.h>
#include <hb.h>
#include <utf8proc.h>

#include <limits>

namespace engine {
namespace {

constexpr std::uint32_t invisible = 0xFE0F;
constexpr double unset = std::numeric_limits<double>::quiet_NaN();

/** True for accents and invisible signs. They are drawn with the same font as the letter before them. */
bool followsItsNeighbour(std::uint32_t letter) {
    switch (utf8proc_category(static_cast<utf8proc_int32_t>(letter))) {
        case UTF8PROC_CATEGORY_MN:
        case UTF8PROC_CATEGORY_MC:
        case UTF8PROC_CATEGORY_ME:
        case UTF8PROC_CATEGORY_CF:
            return true;
        default:
            return false;
    }
}

hb_buffer_t* emptyBuffer() {
    static hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_clear_contents(buffer);
    return buffer;
}

}  // namespace

TextParagraph::TextParagraph(std::u32string_view text, const FontChain& fonts, int size)
    : letters(text.begin(), text.end()), size(size) {
    for (auto& letter : letters) {
        if (letter < ' ' || letter == 0x7F) letter = ' ';
        if (letter >= 0x1F3FB && letter <= 0x1F3FF)
            letter = invisible;  // hides skin tones, because the emoji font has only one colour
    }
    findLevels();
    findFaces(fonts);
}

void TextParagraph::findLevels() {
    levels.assign(letters.size(), 0);
    const bool isPlain = std::ranges::all_of(letters, [](std::uint32_t letter) { return letter < 0x590; });
    if (isPlain) return;

    const auto count = static_cast<FriBidiStrIndex>(letters.size());
    std::vector<FriBidiCharType> types(letters.size());
    std::vector<FriBidiBracketType> brackets(letters.size());
    fribidi_get_bidi_types(letters.data(), count, types.data());
    fribidi_get_bracket_types(letters.data(), count, types.data(), brackets.data());
    FriBidiParType direction = FRIBIDI_PAR_ON;
    static_assert(sizeof(FriBidiLevel) == sizeof(std::int8_t));
    if (fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction,
                                            levels.data()) == 0)
        throw std::bad_alloc();
    baseLevel = FRIBIDI_IS_RTL(direction) ? 1 : 0;
}

void TextParagraph::findFaces(const FontChain& fonts) {
    faces.reserve(letters.size());
    const FontFace* before = fonts.front();
    for (const std::uint32_t letter : letters) {
        if (!followsItsNeighbour(letter) || (letter > ' ' && !before->has(letter))) {
            const auto able =
                std::ranges::find_if(fonts, [&](const auto* face) { return face->has(letter); });
            before = able == fonts.end() ? fonts.front() : *able;
        }
        faces.push_back(before);
    }
}

std::vector<TextParagraph::Run> TextParagraph::runsFromLeftToRight(int first, int end) const {
    // Blanks at the end of a line follow the reading direction of the paragraph, not that of
    // the text before them.
    int lastLetter = end;
    while (lastLetter > first && letters[lastLetter - 1] == ' ') --lastLetter;

    std::vector<Run> runs;
    int highest = 0;
    for (int i = first; i < end; ++i) {
        const int level = i < lastLetter ? levels[i] : baseLevel;
        if (runs.empty() || runs.back().level != level || faces[i] != faces[i - 1])
            runs.push_back({i, i, level});
        runs.back().end = i + 1;
        highest = std::max(highest, level);
    }
    // Puts the runs into the order in which they are drawn, from left to right. The innermost runs are
    // reversed first, for example an English word in an Arabic text.
    for (int level = highest; level > 0; --level)
        for (auto from = runs.begin(); from != runs.end();) {
            const auto isInner = [&](const Run& run) { return run.level >= level; };
            from = std::find_if(from, runs.end(), isInner);
            const auto to = std::find_if_not(from, runs.end(), isInner);
            std::reverse(from, to);
            from = to;
        }
    return runs;
}

void TextParagraph::shapeRun(const Run& run, int lineStart, ShapedLine& line) const {
    const FontFace& face = *faces[run.first];
    const bool isRightToLeft = run.level % 2 == 1;
    hb_buffer_t* buffer = emptyBuffer();
    // HarfBuzz also gets the neighbouring letters, so that Arabic letters join even where the font changes.
    hb_buffer_add_utf32(buffer, letters.data(), length(), static_cast<unsigned>(run.first),
                        run.end - run.first);
    hb_buffer_guess_segment_properties(buffer);
    hb_buffer_set_direction(buffer, isRightToLeft ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    // In Turkish, an i keeps its dot after an f. For other languages, the font may join both
    // letters into one glyph.
    static const hb_language_t turkish = hb_language_from_string("tr", -1);
    hb_buffer_set_language(buffer, turkish);
    hb_shape(face.shaper(), buffer, nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    const double scale = size / face.unitsPerSize();
    auto& edges = line.characters;
    for (unsigned i = 0; i < count; ++i) {
        const int character = static_cast<int>(infos[i].cluster);
        const double next = line.width + places[i].x_advance * scale;
        line.glyphs.push_back({&face, infos[i].codepoint, line.width + places[i].x_offset * scale,
                               -places[i].y_offset * scale, character});
        auto& edge = edges[character - lineStart];
        if (std::isnan(edge.before)) edge.before = line.width;
        edge.after = next;
        line.width = next;
    }
    // If the font joins several letters into one glyph, each letter gets an equal part of its width. The
    // caret can then be placed between them.
    for (int from = run.first, to; from < run.end; from = to) {
        for (to = from + 1; to < run.end && std::isnan(edges[to - lineStart].before);) ++to;
        auto [left, right] = edges[from - lineStart];
        if (isRightToLeft) std::swap(left, right);
        const double step = (right - left) / (to - from);
        for (int i = from; i < to; ++i)
            edges[i - lineStart] = {left + (i - from) * step, left + (i - from + 1) * step};
    }
}

ShapedLine TextParagraph::shape(int first, int end) const {
    ShapedLine line;
    line.glyphs.reserve(static_cast<std::size_t>(end - first));
    line.characters.assign(static_cast<std::size_t>(end - first), {unset, unset});
    for (const Run& run : runsFromLeftToRight(first, end)) shapeRun(run, first, line);
    return line;
}

}  // namespace engine
