#pragma once
#include <span>

#include "engine/tree/Node.h"

namespace engine {

/** Filled shapes. Set on a container as its mask, it cuts what the container shows; where a shape is pale,
 * that is pale, too. */
class Canvas : public Node {
public:
    struct Convex {
        std::vector<Point> points;
        double alpha;
    };

    void clear();
    void beginFill(Color color, double alpha = 1);
    /** Filled as a fan from its first point. */
    void polygon(std::span<const Point> points);
    void rectangle(const Rectangle& rectangle);

    /** Triangles and rectangles that together are the shapes. */
    std::vector<Convex> convexShapes() const;
    void serveAsMaskOf(Node* node) { masked = Ref<Node>(node); }

    double ownWidth() const override;
    double ownHeight() const override;

protected:
    void paint(Painter& painter) override;

private:
    struct Shape {
        std::vector<Point> points;
        Color color;
        double alpha;
    };
    void shapesChanged();

    std::vector<Shape> shapes;
    Color fillColor = black;
    double fillAlpha = 1;
    Ref<Node> masked;
};

}  // namespace engine
