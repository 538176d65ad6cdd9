#include "engine/Tools.h"
#include "engine/drawing/Canvas.h"

namespace engine {
namespace {

/** From this ratio on, nothing is drawn, because the rest of the shape is too small to be seen. */
constexpr double timeIsUp = 0.999;

void begin(Canvas& canvas, Color color, double alpha, bool clear) {
    if (clear) canvas.clear();
    canvas.beginFill(color, alpha);
}

/** Returns points on the edge of a box: the middle of the upper edge, then the corners clockwise, and at the
 * end the first point again. */
std::array<Point, 6> cornersFromTop(double width, double height) {
    return {{{width / 2, 0}, {width, 0}, {width, height}, {0, height}, {0, 0}, {width / 2, 0}}};
}

struct EndOfHand {
    Point place;
    std::size_t nextCorner;
};

EndOfHand endOfHand(double ratio, double width, double height) {
    const auto corners = cornersFromTop(width, height);
    const std::array<double, 5> legs{width / 2, height, width, height, width / 2};

    // Finds the part of the box's edge to which the clock hand points. After the loop, `leg` is the index of
    // this part, and `walked` is the distance from its start to the end of the hand.
    std::size_t leg = 0;
    double walked = std::max(0.0, (2 * width + 2 * height) * ratio);
    while (leg + 1 < legs.size() && walked > legs[leg]) walked -= legs[leg++];
    const double part = legs[leg] > 0 ? std::min(1.0, walked / legs[leg]) : 1;
    const Point from = corners[leg], to = corners[leg + 1];
    return {{from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part}, part < 1 ? leg + 1 : leg + 2};
}

}  // namespace

Point Tools::getEndOfHand(double ratio, double width, double height) {
    return endOfHand(ratio, width, height).place;
}

void Tools::getMaskForSegment(Canvas& canvas, double ratio, double width, double height, Color color,
                              double alpha, bool clear, double end) {
    begin(canvas, color, alpha, clear);
    if (ratio > timeIsUp || ratio >= end) return;

    const EndOfHand from = endOfHand(ratio, width, height), to = endOfHand(end, width, height);
    // The vector is static, so that its memory is allocated only once and not in every frame.
    static std::vector<Point> outline;
    outline.clear();
    outline.push_back({width / 2, height / 2});
    outline.push_back(from.place);
    const auto corners = cornersFromTop(width, height);
    outline.insert(outline.end(), corners.begin() + std::ptrdiff_t(from.nextCorner),
                   corners.begin() + std::ptrdiff_t(to.nextCorner));
    outline.push_back(to.place);
    canvas.polygon(outline);
}

void Tools::getMaskRectangle(Canvas& canvas, double ratio, double width, double height, Color color,
                             double alpha, bool clear) {
    begin(canvas, color, alpha, clear);
    if (ratio <= timeIsUp) canvas.rectangle({0, 0, width * (1 - ratio), height});
}

void Tools::getMaskForRoundishSegment(Canvas& canvas, double width, double height, Color color, double alpha,
                                      bool clear, double cutShare) {
    begin(canvas, color, alpha, clear);
    const double cut = width * cutShare;
    const std::array<Point, 8> outline{{{cut, 0},
                                        {width - cut, 0},
                                        {width, cut},
                                        {width, height - cut},
                                        {width - cut, height},
                                        {cut, height},
                                        {0, height - cut},
                                        {0, cut}}};
    canvas.polygon(outline);
}

}  // namespace engine
