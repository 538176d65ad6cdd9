#include "engine/Tools.h"
#include "engine/drawing/Canvas.h"

namespace engine {
namespace {

/** From here on the time is up, and nothing shows through. */
constexpr double timeIsUp = 0.999;

void begin(Canvas& canvas, Color color, double alpha, bool clear) {
    if (clear) canvas.clear();
    canvas.beginFill(color, alpha);
}

}  // namespace

void Tools::getMaskForSegment(Canvas& canvas, double ratio, double width, double height, Color color,
                              double alpha, bool clear) {
    begin(canvas, color, alpha, clear);
    if (ratio > timeIsUp) return;

    const std::array<Point, 6> corners{
        {{width / 2, 0}, {width, 0}, {width, height}, {0, height}, {0, 0}, {width / 2, 0}}};
    const std::array<double, 5> legs{width / 2, height, width, height, width / 2};

    // Where the hand points: so far along that leg of the outline.
    std::size_t leg = 0;
    double walked = std::max(0.0, (2 * width + 2 * height) * ratio);
    while (leg + 1 < legs.size() && walked > legs[leg]) walked -= legs[leg++];
    const double part = legs[leg] > 0 ? std::min(1.0, walked / legs[leg]) : 1;
    const Point from = corners[leg], to = corners[leg + 1];

    static std::vector<Point> outline;  // kept: badges ask for it in every frame
    outline.clear();
    outline.push_back({width / 2, height / 2});
    outline.push_back({from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
    for (std::size_t next = part < 1 ? leg + 1 : leg + 2; next < corners.size(); ++next)
        outline.push_back(corners[next]);
    outline.push_back(outline.front());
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
