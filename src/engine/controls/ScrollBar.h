#pragma once
#include "engine/tree/Press.h"

namespace engine {

/** A thumb over the edge of what scrolls: its length and place show how much is seen, and where. */
class ScrollBar : public Control {
public:
    explicit ScrollBar(const Ref<Node>& thumb);

    /** The part that is seen, out of the whole. */
    void show(double position, double seen, double whole);
    /** Hears where the whole is to be scrolled to while the thumb is dragged. */
    void onDrag(std::function<void(double)> scrollTo) { dragged = std::move(scrollTo); }
    void setHorizontal(bool value);

    /** Beside the thumb, touches reach what lies below. */
    Node* hitTest(Point local) override;

protected:
    void initialize() override;
    void draw() override;

private:
    void onTouch(Event& event);
    double along(Point point) const { return isHorizontal ? point.x : point.y; }
    double length() const { return isHorizontal ? own.width : own.height; }

    Ref<Node> thumb;
    Press press;
    std::function<void(double)> dragged;
    double position = 0, seen = 1, whole = 1, thumbLength = 0, grip = 0;
    bool isHorizontal = false;
};

}  // namespace engine
