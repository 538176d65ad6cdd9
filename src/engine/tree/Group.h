#pragma once
#include "engine/tree/Control.h"
#include "engine/tree/Layout.h"

namespace engine {

/**
 * A control that arranges its children. If no width or height was set, the group is as large as its content.
 *
 * Without a fixed size or a background, the group itself receives no touches. Touches between its children
 * then reach the nodes behind the group.
 */
class Group : public Control {
public:
    void setLayout(Layout layout);
    /** Attaches a child to the edges or the middle of the group, or below a sibling. Later
     * layouts keep it there. */
    void anchor(Node* child, Anchors anchors);
    template <class T>
    void anchor(const Ref<T>& child, Anchors anchors) {
        anchor(child.get(), std::move(anchors));
    }

    /** Shows a picture behind the children, always in the size of the group. The previous background is only
     * hidden, so that it can be used again. Dispose it when it is no longer needed. */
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
