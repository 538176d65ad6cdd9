#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/drawing/Bitmap.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

/** One font file: which letters it has, how they join, and what they look like. */
class FontFace {
public:
    explicit FontFace(const std::string& file);
    ~FontFace();
    FontFace(const FontFace&) = delete;

    bool has(char32_t character) const;
    /** Above and below the base line, as shares of the font size. */
    double ascent() const { return up; }
    double descent() const { return down; }
    /** Joins letters; its lengths are 1/unitsPerSize() of the font size. */
    hb_font_t* shaper() const { return joining; }
    double unitsPerSize() const { return units; }

    struct Mask {
        /** White, as opaque as the letter covers each pixel. */
        Bitmap pixels;
        /** Of the top left pixel, from the place on the base line where the letter stands. */
        int left = 0, top = 0;
    };
    /** Draws a letter, moved right by a share of a pixel. */
    Mask draw(unsigned glyph, int size, double shift) const;

    /** Small and different for each face. */
    const unsigned id;

private:
    FT_FaceRec_* face = nullptr;
    hb_font_t* joining = nullptr;
    double up = 0, down = 0, units = 1;
};

/** The faces that show a family, the right one first; the others lend letters that it lacks. */
using FontChain = std::vector<const FontFace*>;
const FontChain& fontsOf(const std::string& family, bool isBold);

}  // namespace engine
