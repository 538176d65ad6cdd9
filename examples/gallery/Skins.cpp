#include "examples/gallery/Skins.h"

#include <map>
#include <numbers>

using namespace engine;

namespace skins {
namespace {

struct Paint {
    double red, green, blue, alpha;
};

Paint paint(Color color, double alpha = 1) {
    return {double(color >> 16 & 255), double(color >> 8 & 255), double(color & 255), alpha};
}

Paint mix(const Paint& from, const Paint& to, double share) {
    const auto between = [share](double a, double b) { return a + (b - a) * std::clamp(share, 0.0, 1.0); };
    return {between(from.red, to.red), between(from.green, to.green), between(from.blue, to.blue),
            between(from.alpha, to.alpha)};
}

/** Returns the colour of a pixel that the upper colour covers in part. `cover` is the
 * covered share, from 0 to 1. */
Paint over(const Paint& below, Paint above, double cover) {
    above.alpha *= std::clamp(cover, 0.0, 1.0);
    const double alpha = above.alpha + below.alpha * (1 - above.alpha);
    if (alpha <= 0) return {};
    Paint result = mix(below, above, above.alpha / alpha);
    result.alpha = alpha;
    return result;
}

template <class Shader>
TextureRef draw(const char* name, int width, int height, Shader colorAt) {
    const auto make = [=] {
        Bitmap bitmap(width, height);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const Paint color = colorAt(Point{x + 0.5, y + 0.5});
                const double parts[] = {color.red, color.green, color.blue, color.alpha * 255};
                std::ranges::transform(parts, bitmap.at(x, y), [](double part) {
                    return static_cast<std::uint8_t>(std::lround(std::clamp(part, 0.0, 255.0)));
                });
            }
        return bitmap;
    };
    const auto page = std::make_shared<TexturePage>(width, height, make);
    return std::make_shared<Texture>(Texture::whole(name, page, {0, 0, double(width), double(height)}));
}

/** The distance of a point from the edge of a rounded box: positive inside the box, negative outside. */
double depthIn(const Rectangle& box, double radius, Point at) {
    const double corner = std::min({radius, box.width / 2, box.height / 2});
    const double x = std::abs(at.x - box.centre().x) - box.width / 2 + corner;
    const double y = std::abs(at.y - box.centre().y) - box.height / 2 + corner;
    return corner - std::hypot(std::max(x, 0.0), std::max(y, 0.0)) - std::min(std::max(x, y), 0.0);
}

TextureRef plateTexture(const Plate& look) {
    const double side = look.side;
    // The picture has a transparent border of one pixel. It keeps the plate's edges smooth when the plate is
    // rotated.
    const Rectangle whole{1, 1, side - 2, side - 2}, body{1, 1, side - 2, side - 2 - look.lipHeight};
    return draw("plate", look.side, look.side, [=](Point at) {
        const double down = at.y / body.height;
        Paint color = over({}, paint(look.lip), depthIn(whole, look.radius, at) + 0.5);
        const double depth = depthIn(body, look.radius, at);
        color = over(color, mix(paint(look.rim), paint(look.bottom), down * 0.5), depth + 0.5);
        return over(color, mix(paint(look.top), paint(look.bottom), down), depth - look.rimWidth + 0.5);
    });
}

}  // namespace

Ref<Image> plate(const Plate& look) {
    using Key = std::array<double, 8>;
    static std::map<Key, TextureRef> drawn;
    TextureRef& texture = drawn[Key{double(look.rim), double(look.top), double(look.bottom), double(look.lip),
                                    look.radius, look.rimWidth, look.lipHeight, double(look.side)}];
    if (!texture) texture = plateTexture(look);
    const double corner = std::min(look.radius + 2, look.side / 2.0 - 1), middle = look.side - 2 * corner;
    return make<Scale9Image>(texture, Rectangle{corner, corner, middle, middle - look.lipHeight});
}

Plate pressed(Plate look) {
    const auto darker = [](Color color) {
        return (color >> 16 & 255) * 4 / 5 << 16 | (color >> 8 & 255) * 4 / 5 << 8 | (color & 255) * 4 / 5;
    };
    look.top = darker(look.bottom);
    look.bottom = darker(look.bottom);
    look.lipHeight = 1;
    return look;
}

Plate slim(Plate look) {
    look.radius = 8;
    look.rimWidth = 1;
    look.lipHeight = 2;
    look.side = 24;
    return look;
}

Ref<Image> coin() {
    constexpr int side = 120;
    static const TextureRef texture = draw("coin", side, side, [](Point at) {
        const Point off = at - Point{side / 2.0, side / 2.0};
        const double depth = side / 2.0 - std::hypot(off.x, off.y);
        const double light = 0.5 + (off.x + off.y) / side;
        // The star has five equal tips. So each pixel is rotated to the first tip, and only the distance to
        // the edge of this tip is computed.
        constexpr double turn = 2 * std::numbers::pi / 5, reach = side * 0.3;
        const double angle = std::remainder(std::atan2(off.x, -off.y), turn);
        const double along = std::hypot(off.x, off.y) * std::cos(std::abs(angle));
        const double aside = std::hypot(off.x, off.y) * std::sin(std::abs(angle));
        const double star = (reach - along) * std::sin(0.34) - aside * std::cos(0.34);

        Paint color = over({}, paint(0x8A4E0C), depth + 0.5);
        color = over(color, mix(paint(0xFFF0B4), paint(0xC87B16), light), depth - 2);
        color = over(color, mix(paint(0xC87B16), paint(0xFFE28A), light), depth - 10);
        color = over(color, mix(paint(0xFFD560), paint(0xE09A26), light), depth - 13);
        color = over(color, paint(0x9A5A10), star + 2);
        return over(color, mix(paint(0xFFFDF0), paint(0xFFE9A8), light), star);
    });
    return make<Image>(texture);
}

Ref<Image> felt() {
    static const TextureRef texture = draw("felt", 64, 36, [](Point at) {
        const double far = std::hypot((at.x - 31) / 36, (at.y - 13) / 26);
        return far < 0.5 ? mix(paint(0x2A8257), paint(0x17603F), far * 2)
                         : mix(paint(0x17603F), paint(0x06261B), (far - 0.5) * 1.4);
    });
    return make<Image>(texture);
}

}  // namespace skins
