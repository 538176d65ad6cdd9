#pragma once
#include <span>

#include "engine/tree/Node.h"

namespace engine {

/**
 * Draws filled shapes. A canvas can also be the mask of a container. Then only the parts of the container
 * inside the shapes are visible, with the opacity of the shapes.
 */
class Canvas : public Node {
public:
    struct Convex {
        std::vector<Point> points;
        double alpha;
    };

    void clear();
    void beginFill(Color color, double alpha = 1);
    /** Fills the triangles between the first point and each pair of neighbouring points. */
    void polygon(std::span<const Point> points);
    void rectangle(const Rectangle& rectangle);

    /** Returns all shapes, divided into triangles and upright rectangles. */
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
