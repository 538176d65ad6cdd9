#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/drawing/Bitmap.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

/** One font file. The class reports which letters the font has, and draws them. */
class FontFace {
public:
    explicit FontFace(const std::string& file);
    ~FontFace();
    FontFace(const FontFace&) = delete;

    bool has(char32_t character) const;
    /** The height of a line above its base line, as a share of the font size. `descent` is the part
     * below the base line. */
    double ascent() const { return up; }
    double descent() const { return down; }
    /** The font for HarfBuzz, the library that chooses and places the glyphs of a text. Its lengths are
     * divided by `unitsPerSize()` to get shares of the font size. */
    hb_font_t* shaper() const { return joining; }
    double unitsPerSize() const { return units; }

    struct Mask {
        /** White pixels. The opacity of a pixel is the share of it that the letter covers. */
        Bitmap pixels;
        /** The place of the upper left pixel, measured from the letter's start on the base line. */
        int left = 0, top = 0;
    };
    /** Draws a letter, moved to the right by `shift`, which is a part of a pixel. */
    Mask draw(unsigned glyph, int size, double shift) const;

    /** A small number that is different for each face. */
    const unsigned id;

private:
    FT_FaceRec_* face = nullptr;
    hb_font_t* joining = nullptr;
    double up = 0, down = 0, units = 1;
};

/** The fonts for one family. The first one is the family's own, and the others supply
 * letters that it lacks. */
using FontChain = std::vector<const FontFace*>;
const FontChain& fontsOf(const std::string& family, bool isBold);

}  // namespace engine
