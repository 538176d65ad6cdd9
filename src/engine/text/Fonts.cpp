#include "engine/text/Fonts.h"

#include <ft2build.h>
#include <hb-ot.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include "engine/Runtime.h"

namespace engine {
namespace {

struct Family {
    std::string_view name, regular, bold;
};

/** The font files of each family. Unknown names get the first family. */
constexpr Family families[] = {
    {"Ubuntu", "Ubuntu-Bold.ttf", "Ubuntu-Bold.ttf"},
    {"Montserrat", "Ubuntu-Bold.ttf", "Ubuntu-Bold.ttf"},
    {"Arial", "Ubuntu-Regular.ttf", "Ubuntu-Bold.ttf"},
    {"Times", "Ubuntu-Regular.ttf", "Ubuntu-Bold.ttf"},
    {"Impact", "BalooBhaijaan2-ExtraBold.ttf", "BalooBhaijaan2-ExtraBold.ttf"},
};

/** Pairs of font files. The second file supplies the letters that the first one lacks,
 * for example Arabic ones. */
constexpr std::pair<std::string_view, std::string_view> lenders[] = {
    {"Ubuntu-Bold.ttf", "BalooBhaijaan2-Bold.ttf"},
    {"Ubuntu-Regular.ttf", "BalooBhaijaan2-Regular.ttf"},
    {"BalooBhaijaan2-ExtraBold.ttf", "Ubuntu-Bold.ttf"},
};
constexpr std::string_view emoji = "NotoEmoji-Bold.ttf";

FT_Library fontLibrary() {
    static const FT_Library library = [] {
        FT_Library opened = nullptr;
        if (FT_Init_FreeType(&opened) != 0) throw std::runtime_error("fonts can't be used here");
        return opened;
    }();
    return library;
}

const FontFace* faceOf(std::string_view file) {
    static std::map<std::string, std::unique_ptr<FontFace>, std::less<>> opened;
    const auto found = opened.find(file);
    if (found != opened.end()) return found->second.get();
    auto face = std::make_unique<FontFace>(runtime().installedFile("assets/fonts/" + std::string(file)));
    return opened.emplace(file, std::move(face)).first->second.get();
}

unsigned nextFaceId() {
    static unsigned count = 0;
    return count++;
}

}  // namespace

FontFace::FontFace(const std::string& file) : id(nextFaceId()) {
    if (FT_New_Face(fontLibrary(), file.c_str(), 0, &face) != 0)
        throw std::runtime_error("no font in " + file);
    hb_blob_t* content = hb_blob_create_from_file(file.c_str());
    hb_face_t* shapes = hb_face_create(content, 0);
    joining = hb_font_create(shapes);
    hb_face_destroy(shapes);
    hb_blob_destroy(content);

    units = face->units_per_EM;
    up = face->ascender / units;
    down = -face->descender / units;
}

FontFace::~FontFace() {
    hb_font_destroy(joining);
    FT_Done_Face(face);
}

bool FontFace::has(char32_t character) const { return FT_Get_Char_Index(face, character) != 0; }

FontFace::Mask FontFace::draw(unsigned glyph, int size, double shift) const {
    FT_Set_Pixel_Sizes(face, 0, static_cast<FT_UInt>(size));
    // Light hinting sharpens horizontal strokes, but keeps the widths of letters. The layout has
    // already used these widths.
    if (FT_Load_Glyph(face, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0) return {};
    FT_Outline_Translate(&face->glyph->outline, std::lround(shift * 64), 0);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) != 0) return {};

    const FT_Bitmap& drawn = face->glyph->bitmap;
    Mask mask{Bitmap(static_cast<int>(drawn.width), static_cast<int>(drawn.rows)), face->glyph->bitmap_left,
              -face->glyph->bitmap_top};
    for (int y = 0; y < mask.pixels.height; ++y)
        for (int x = 0; x < mask.pixels.width; ++x) {
            std::uint8_t* pixel = mask.pixels.at(x, y);
            std::fill_n(pixel, 3, std::uint8_t{255});
            pixel[3] = drawn.buffer[y * drawn.pitch + x];
        }
    return mask;
}

const FontChain& fontsOf(const std::string& family, bool isBold) {
    static std::map<std::pair<const Family*, bool>, FontChain> chains;
    const auto* known = std::ranges::find(families, std::string_view(family), &Family::name);
    if (known == std::end(families)) known = std::begin(families);
    FontChain& chain = chains[{known, isBold}];
    if (chain.empty()) {
        const std::string_view file = isBold ? known->bold : known->regular;
        FontChain opened{faceOf(file)};
        for (const auto& [borrower, lender] : lenders)
            if (borrower == file) opened.push_back(faceOf(lender));
        opened.push_back(faceOf(emoji));
        chain = std::move(opened);
    }
    return chain;
}

}  // namespace engine
