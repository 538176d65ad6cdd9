#pragma once
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/drawing/Texture.h"

namespace engine {

class FontFace;

/**
 * The pages that all texts share: each letter is drawn into them once for a face, a size and a share of a
 * pixel. Many texts then take one draw call.
 */
class GlyphPages {
public:
    struct Picture {
        TexturePage* page = nullptr;  // none for blanks
        Rectangle source;
        /** From the place on the base line where the letter stands. */
        Point offset;
    };
    /** Into how many places a pixel is divided: the smaller the letters, the more an uneven gap shows. */
    static int stepsInPixel(int size) { return size <= 20 ? 4 : size <= 40 ? 2 : 1; }

    /** Whoever drew texts with other pages than these does it anew, so that old sizes don't pile up. */
    static const std::shared_ptr<GlyphPages>& current();

    const Picture& picture(const FontFace& face, unsigned glyph, int size, int step);

private:
    struct Shelf {
        TexturePage* page;
        int y, height, used;
    };
    Point placeFor(int width, int height, TexturePage*& page);

    std::vector<std::unique_ptr<TexturePage>> pages;
    std::vector<Shelf> shelves;
    std::unordered_map<std::uint64_t, Picture> pictures;
    int lowest = 0;
};

}  // namespace engine
