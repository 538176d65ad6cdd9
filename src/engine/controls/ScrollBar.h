#pragma once
#include "engine/tree/Press.h"

namespace engine {

/**
 * The thumb at the edge of a scrolled view. Its length and place show which part of the content is in view.
 */
class ScrollBar : public Control {
public:
    explicit ScrollBar(const Ref<Node>& thumb);

    /** Sets the scroll position, the length of the visible part and the length of the whole content. */
    void show(double position, double seen, double whole);
    /** Sets the function that receives the new scroll position while the player drags the thumb. */
    void onDrag(std::function<void(double)> scrollTo) { dragged = std::move(scrollTo); }
    void setHorizontal(bool value);

    /** Only the thumb takes touches. Touches beside the thumb reach the content below the bar. */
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
