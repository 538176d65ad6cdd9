#pragma once
#include "engine/tree/Control.h"
#include "engine/tree/Layout.h"

namespace engine {

/**
 * A control that gives its children their places. Where no width or height was set, its content makes it.
 *
 * A group that only measured itself is an arrangement, not a surface: between its children touches reach what
 * lies below, unless it has a background or was given a size.
 */
class Group : public Control {
public:
    void setLayout(Layout layout);
    /** Holds a child by the group's edges, its middle or a sibling, from now on. */
    void anchor(Node* child, Anchors anchors);
    template <class T>
    void anchor(const Ref<T>& child, Anchors anchors) {
        anchor(child.get(), std::move(anchors));
    }

    /** A picture behind everything that follows the group's size. The one before stays, hidden, for being
        swapped in again; dispose it when it has served. */
    void setBackground(const Ref<Node>& picture);
    const Ref<Node>& background() const { return backgroundPicture; }

    void setMinimumWidth(double width);
    void setMinimumHeight(double height);

    Node* hitTest(Point local) override;

protected:
    void layout() override;
    bool measuresItself() const override { return !isWidthSet || !isHeightSet; }
    void contentChanged() override;
    void sizeSet(Size size) override;
    void settle() const override;

private:
    void arrangeChildren();
    void layoutChanged();

    Layout chosenLayout;
    Size minimum;
    Ref<Node> backgroundPicture;
    std::vector<Node*> placed;
    bool isStale = true, isPlacing = false;
};

}  // namespace engine
