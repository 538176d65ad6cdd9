#pragma once
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/drawing/Texture.h"

namespace engine {

class FontFace;

/**
 * Texture pages with the letters of all texts. A letter is drawn only once for each font, size and position
 * within a pixel. Since texts share the pages, many of them need only one draw call.
 */
class GlyphPages {
public:
    struct Picture {
        TexturePage* page = nullptr;  // null for blanks
        Rectangle source;
        /** The distance from the letter's start on the base line to the upper left corner of the picture. */
        Point offset;
    };
    /** The number of positions within a pixel at which letters of this size can be drawn. Small letters have
     * more of them, because uneven gaps are easier to see there. */
    static int stepsInPixel(int size) { return size <= 20 ? 4 : size <= 40 ? 2 : 1; }

    /** The pages that are used now. If letters in old sizes fill too many pages, all pages are replaced by
     * empty ones. Each text must then fetch its letters again. */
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
