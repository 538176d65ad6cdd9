#include "engine/text/GlyphPages.h"

#include "engine/text/Fonts.h"

namespace engine {
namespace {

constexpr int side = 1024;
/** If the letters fill more pages than this, all pages are dropped, and only the letters that are still shown
 * are drawn again. Most of the dropped letters have a size that no text uses any more. */
constexpr std::size_t mostPages = 8;
/** Free pixels around each letter. Without them, smoothing would mix in pixels of the neighbouring letters.
 */
constexpr int gap = 1;

}  // namespace

const std::shared_ptr<GlyphPages>& GlyphPages::current() {
    static std::shared_ptr<GlyphPages> pages = std::make_shared<GlyphPages>();
    if (pages->pages.size() > mostPages) pages = std::make_shared<GlyphPages>();
    return pages;
}

const GlyphPages::Picture& GlyphPages::picture(const FontFace& face, unsigned glyph, int size, int step) {
    const std::uint64_t key =
        ((std::uint64_t(face.id) << 16 | std::uint64_t(size)) << 2 | std::uint64_t(step)) << 32 | glyph;
    const auto [place, isNew] = pictures.try_emplace(key);
    Picture& picture = place->second;
    if (!isNew) return picture;

    const auto mask = face.draw(glyph, size, double(step) / stepsInPixel(size));
    const int width = mask.pixels.width, height = mask.pixels.height;
    if (width == 0 || height == 0 || width + 2 * gap > side || height + 2 * gap > side) return picture;
    const Point corner = placeFor(width + 2 * gap, height + 2 * gap, picture.page);
    picture.page->write(int(corner.x) + gap, int(corner.y) + gap, mask.pixels);
    picture.source = {corner.x, corner.y, double(width + 2 * gap), double(height + 2 * gap)};
    picture.offset = {double(mask.left - gap), double(mask.top - gap)};
    return picture;
}

Point GlyphPages::placeFor(int width, int height, TexturePage*& page) {
    // Looks for a shelf (a row of letters) that is only a little higher than this letter, so that
    // little space is wasted.
    for (Shelf& shelf : shelves) {
        if (height > shelf.height || height < shelf.height * 3 / 4 || shelf.used + width > side) continue;
        page = shelf.page;
        shelf.used += width;
        return {double(shelf.used - width), double(shelf.y)};
    }
    if (pages.empty() || lowest + height > side) {
        pages.push_back(std::make_unique<TexturePage>(side, side));
        lowest = 0;
    }
    page = pages.back().get();
    shelves.push_back({page, lowest, height, width});
    lowest += height;
    return {0, double(shelves.back().y)};
}

}  // namespace engine
