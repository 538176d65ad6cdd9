#include "engine/drawing/Canvas.h"

#include "engine/drawing/Painter.h"
#include "engine/tree/Stage.h"

namespace engine {

void Canvas::shapesChanged() {
    looksChanged();
    if (masked && masked->stage()) masked->stage()->needsDrawing = true;
}

void Canvas::clear() {
    shapes.clear();
    shapesChanged();
}

void Canvas::beginFill(Color color, double alpha) { fillColor = color, fillAlpha = alpha; }

void Canvas::polygon(std::span<const Point> points) {
    if (points.size() < 3) return;
    shapes.push_back({{points.begin(), points.end()}, fillColor, fillAlpha});
    shapesChanged();
}

void Canvas::rectangle(const Rectangle& area) {
    const Point corners[] = {
        {area.x, area.y}, {area.right(), area.y}, {area.right(), area.bottom()}, {area.x, area.bottom()}};
    polygon(corners);
}

std::vector<Canvas::Convex> Canvas::convexShapes() const {
    std::vector<Convex> convex;
    for (const Shape& shape : shapes) {
        const auto& points = shape.points;
        const bool isUpright = points.size() == 4 && points[0].y == points[1].y &&
                               points[1].x == points[2].x && points[2].y == points[3].y &&
                               points[3].x == points[0].x;
        if (isUpright)
            convex.push_back({points, shape.alpha});
        else
            for (std::size_t i = 2; i < points.size(); ++i)
                convex.push_back({{points[0], points[i - 1], points[i]}, shape.alpha});
    }
    return convex;
}

double Canvas::ownWidth() const {
    double right = 0;
    for (const Shape& shape : shapes)
        for (const Point point : shape.points) right = std::max(right, point.x);
    return right;
}

double Canvas::ownHeight() const {
    double bottom = 0;
    for (const Shape& shape : shapes)
        for (const Point point : shape.points) bottom = std::max(bottom, point.y);
    return bottom;
}

void Canvas::paint(Painter& painter) {
    for (const Shape& shape : shapes)
        for (std::size_t i = 2; i < shape.points.size(); ++i)
            painter.shape(std::array{shape.points[0], shape.points[i - 1], shape.points[i]}, shape.color,
                          shape.alpha);
}

}  // namespace engine
