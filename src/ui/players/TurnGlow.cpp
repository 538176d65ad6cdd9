#include "ui/players/TurnGlow.h"

#include "assets/Assets.h"

namespace {

// The sizes of the pictures of a horizontal and an upright badge, in pixels
constexpr Size lyingPicture{441, 208}, uprightPicture{208, 441};
// The light follows these lines along the edge of a badge. The points are in pixels, measured from the upper
// left corner of the badge's picture.
constexpr Point lyingLine[]{{72, 29},   {132, 29},  {150, 47},  {402, 47},  {413, 50},  {421, 58},
                            {424, 69},  {424, 139}, {421, 150}, {413, 158}, {402, 161}, {150, 161},
                            {132, 179}, {72, 179},  {27, 134},  {27, 74},   {72, 29}};
constexpr Point uprightLine[]{{72, 29},  {132, 29}, {177, 74}, {177, 396}, {174, 407}, {166, 415}, {155, 418},
                              {49, 418}, {38, 415}, {30, 407}, {27, 396},  {27, 74},   {72, 29}};

constexpr double sparkShare = 0.35;
/** The light fades at both of its ends. These are the lengths of the two fading parts, as shares of one whole
 * round along the edge of the badge. */
constexpr double fadeAtSpark = 0.01, fadeAtTop = 0.03;
constexpr int fadeSteps = 10;

double across(Point a, Point b) { return a.x * b.y - a.y * b.x; }

/** The point at which the ray from `middle` through `end` crosses the outline. */
Point crossing(std::span<const Point> outline, Point middle, Point end) {
    const Point way = end - middle;
    for (std::size_t next = 1; next < outline.size(); ++next) {
        const Point side = outline[next] - outline[next - 1], start = outline[next - 1] - middle;
        const double turn = across(way, side);
        if (turn == 0) continue;
        const double alongWay = across(start, side) / turn, alongSide = across(start, way) / turn;
        if (alongWay > 0 && alongSide >= 0 && alongSide <= 1)
            return {middle.x + way.x * alongWay, middle.y + way.y * alongWay};
    }
    return end;
}

}  // namespace

TurnGlow::TurnGlow(const engine::TextureRef& picture) {
    lit = add(make<Container>());
    light = lit->add(make<Image>(picture));
    spark = add(make<Image>(getTex(Assets::turnSpark)));
}

void TurnGlow::fit(Size size) {
    light->resizeTo(size);
    const double side = sparkShare * std::min(size.width, size.height);
    spark->resizeTo({side, side});
}

void TurnGlow::setElapsed(double share) {
    if (!left) {
        left = make<Canvas>();
        lit->setMask(left);
    }
    const auto addSweep = [&](double from, double to, double alpha) {
        Tools::getMaskForSegment(*left, from, light->width(), light->height(), engine::black, alpha, false,
                                 to);
    };
    const auto fade = [&](double longest) { return std::min({longest, share, 1 - share}); };
    const double atSpark = fade(fadeAtSpark), atTop = fade(fadeAtTop);
    left->clear();
    addSweep(share + atSpark, 1 - atTop, 1);
    for (int step = 0; step < fadeSteps; ++step) {
        const double from = double(step) / fadeSteps, to = double(step + 1) / fadeSteps;
        addSweep(share + atSpark * from, share + atSpark * to, (from + to) / 2);
        addSweep(1 - atTop * to, 1 - atTop * from, (from + to) / 2);
    }
    spark->setVisible(share > 0 && share < 1);
    centreOnLine(*spark, share);
}

void TurnGlow::centreOnLine(Image& image, double share) const {
    const Point place = placeOnLine(share);
    image.moveTo({place.x - image.width() / 2, place.y - image.height() / 2});
}

Point TurnGlow::placeOnLine(double share) const {
    const double width = light->width(), height = light->height();
    const bool isUpright = height > width;
    const Size picture = isUpright ? uprightPicture : lyingPicture;
    const Point end = Tools::getEndOfHand(share, picture.width, picture.height);
    const Point place = crossing(isUpright ? std::span<const Point>(uprightLine) : lyingLine,
                                 {picture.width / 2, picture.height / 2}, end);
    return {place.x * width / picture.width, place.y * height / picture.height};
}
