#pragma once
#include <functional>
#include <future>
#include <memory>
#include <string>
#include <vector>

#include "engine/drawing/Bitmap.h"
#include "engine/drawing/Geometry.h"

namespace engine {

/** One sheet of pixels that many pictures share. The graphics device keeps its own copy of it. */
class TexturePage : public std::enable_shared_from_this<TexturePage> {
public:
    /** A page of an atlas. The pixels are read when the page is first drawn, and again after the graphics
     * device has lost them. */
    TexturePage(int width, int height, std::function<Bitmap()> source)
        : width(width), height(height), source(std::move(source)) {}
    /** An empty page, to which write() adds pieces. The pieces must not overlap. */
    TexturePage(int width, int height) : width(width), height(height), canvas(width, height) {}

    void write(int x, int y, const Bitmap& piece);
    /** Starts to decode the page on another thread. Returns false if there is nothing to decode. pixels()
     * waits for the result. */
    bool readAhead();
    bool isRead() const;
    /** Returns all pixels of the page. They are decoded now if necessary, and kept until
     * release() is called. */
    const Bitmap& pixels();
    /** Called when the graphics device has a copy of the page. A page of an atlas then
     * frees its own pixels. */
    void release();

    const int width, height;
    /** No other page ever has this number, not even after this page was deleted. */
    const unsigned id = nextId();
    /** The area that was written since the graphics device last copied the page. */
    Rectangle changed;
    /** The graphics device keeps its copy of the page here. */
    std::shared_ptr<void> deviceCopy;

private:
    static unsigned nextId();

    std::function<Bitmap()> source;
    std::future<Bitmap> coming;
    Bitmap canvas;
};

/** One picture on a page. `columns` and `rows` connect its natural size with the stored pixels. */
struct Texture {
    /** Several columns or rows of the picture, and their place on the page. One stored pixel may be drawn
     * for many equal ones. */
    struct Run {
        double from, to;
        double pageFrom, pageTo;
    };

    std::string name;
    std::shared_ptr<TexturePage> page;
    /** The natural size, before the atlas cut off empty edges and reduced the picture. */
    Size size;
    std::vector<Run> columns, rows;
    /** The opaque part of the picture. It hides everything that was drawn there before. */
    Rectangle solid;

    /** Returns a picture that consists of one rectangle of the page. */
    static Texture whole(std::string name, std::shared_ptr<TexturePage> page, const Rectangle& region);
    /** Returns a small square of one colour. It is made in code, so it can replace any picture
     * that is missing. */
    static std::shared_ptr<const Texture> ofColor(std::uint32_t color);
};

using TextureRef = std::shared_ptr<const Texture>;

}  // namespace engine
