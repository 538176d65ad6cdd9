#include "ui/players/TurnGlow.h"

#include "assets/Assets.h"

namespace {

/** The line of light in the picture of the lying badge and of the upright one, from its top left corner. */
constexpr Size lyingPicture{441, 208}, uprightPicture{208, 441};
constexpr Point lyingLine[]{{72, 29},   {132, 29},  {150, 47},  {402, 47},  {413, 50},  {421, 58},
                            {424, 69},  {424, 139}, {421, 150}, {413, 158}, {402, 161}, {150, 161},
                            {132, 179}, {72, 179},  {27, 134},  {27, 74},   {72, 29}};
constexpr Point uprightLine[]{{72, 29},  {132, 29}, {177, 74}, {177, 396}, {174, 407}, {166, 415}, {155, 418},
                              {49, 418}, {38, 415}, {30, 407}, {27, 396},  {27, 74},   {72, 29}};

constexpr double sparkShare = 0.35, endShare = 0.2;
constexpr Color lime = 0xE2FFB0;

double across(Point a, Point b) { return a.x * b.y - a.y * b.x; }

/** Where a line from the middle to that end crosses an outline around it. */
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
    // The light ends at the top, softly instead of with a cut.
    roundEnd = add(make<Image>(getTex(Assets::turnSpark)));
    roundEnd->setColor(lime);
    spark = add(make<Image>(getTex(Assets::turnSpark)));
}

void TurnGlow::fit(Size size) {
    light->resizeTo(size);
    const double side = sparkShare * std::min(size.width, size.height);
    spark->resizeTo({side, side});
    const double endSide = endShare * std::min(size.width, size.height);
    roundEnd->resizeTo({endSide, endSide});
    centreOnLine(*roundEnd, 0);
}

void TurnGlow::setElapsed(double share) {
    if (!left) {
        left = make<Canvas>();
        lit->setMask(left);
    }
    const double width = light->width(), height = light->height();
    Tools::getMaskForSegment(*left, share, width, height, engine::black);
    spark->setVisible(share > 0 && share < 1);
    roundEnd->setVisible(spark->isVisible());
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
