#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/text/Fonts.h"

namespace engine {

/** A letter in its final form, at its place on the base line. */
struct ShapedGlyph {
    const FontFace* face;
    unsigned glyph;
    double x, y;
    /** The letter typed, counted from the start of the paragraph. */
    int character;
};

struct ShapedLine {
    /** Where a caret stands before and after a letter: the other way round in Arabic. */
    struct Edges {
        double before = 0, after = 0;
        double width() const { return before < after ? after - before : before - after; }
    };

    std::vector<ShapedGlyph> glyphs;
    std::vector<Edges> characters;
    double width = 0;
};

/**
 * Text without line breaks in any mixture of scripts. Reading directions and faces are found for the whole of
 * it; then any part can be shaped as a line.
 */
class TextParagraph {
public:
    TextParagraph(std::u32string_view text, const FontChain& fonts, int size);

    ShapedLine shape(int first, int end) const;
    int length() const { return static_cast<int>(letters.size()); }
    bool isRightToLeft() const { return baseLevel % 2 == 1; }

private:
    /** Neighbours with one face and one reading direction. */
    struct Run {
        int first, end;
        int level;
    };
    void findLevels();
    void findFaces(const FontChain& fonts);
    std::vector<Run> runsFromLeftToRight(int first, int end) const;
    void shapeRun(const Run& run, int lineStart, ShapedLine& line) const;

    std::vector<std::uint32_t> letters;
    std::vector<std::int8_t> levels;
    std::vector<const FontFace*> faces;
    int baseLevel = 0;
    int size;
};

}  // namespace engine
