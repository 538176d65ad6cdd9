#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/text/Fonts.h"

namespace engine {

/** One glyph of a font, with its place on the base line. */
struct ShapedGlyph {
    const FontFace* face;
    unsigned glyph;
    double x, y;
    /** The index of the typed letter that this glyph shows. */
    int character;
};

struct ShapedLine {
    /** The horizontal places of the caret before and after a letter. In Arabic text, `before`
     * is on the right. */
    struct Edges {
        double before = 0, after = 0;
        double width() const { return before < after ? after - before : before - after; }
    };

    std::vector<ShapedGlyph> glyphs;
    std::vector<Edges> characters;
    double width = 0;
};

/**
 * A text without line breaks, in any mixture of scripts. First the reading direction and the font of each
 * letter are determined. Then shape() can choose and place the glyphs for any part of the text as a line.
 */
class TextParagraph {
public:
    TextParagraph(std::u32string_view text, const FontChain& fonts, int size);

    ShapedLine shape(int first, int end) const;
    int length() const { return static_cast<int>(letters.size()); }
    bool isRightToLeft() const { return baseLevel % 2 == 1; }

private:
    /** Neighbouring letters with the same font and the same reading direction. */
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
