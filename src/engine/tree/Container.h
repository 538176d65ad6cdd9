#pragma once
#include "engine/tree/Node.h"

namespace engine {

class Canvas;

/**
 * A node with children, which are drawn from the first to the last. A plain container is as large as
 * its visible children together.
 */
class Container : public Node {
public:
    ~Container() override;

    /** Adds a child on top of the others, or moves it to the top if the container has it already. Returns the
     * child. If the container is on the stage, the child is completely built when `add` returns. */
    template <class T>
    Ref<T> add(Ref<T> child) {
        place(&*child, children.size());
        return child;
    }
    template <class T>
    Ref<T> add(T* child) {
        return add(Ref<T>(child));
    }
    template <class T>
    Ref<T> addAt(Ref<T> child, std::size_t index) {
        place(&*child, index);
        return child;
    }
    /** Removes a child without disposing it. */
    void remove(Node* child);
    template <class T>
    void remove(const Ref<T>& child) {
        remove(child.get());
    }
    void disposeChildren();
    /** Puts another node in the place of a child. The child is removed, but not disposed. */
    void replace(Node* child, Node* other);
    void toTop(Node* child);
    int indexOf(const Node* child) const;
    std::size_t childCount() const { return children.size(); }
    Node* childAt(std::size_t index) const { return children.at(index); }
    const std::vector<Node*>& allChildren() const { return children; }

    /** Shows only the part of the container in this rectangle, which uses the container's own coordinates.
     * Without a rectangle, everything is shown. */
    void setClip(std::optional<Rectangle> rectangle);
    const std::optional<Rectangle>& clip() const { return clipping; }
    /** Shows pictures in this container only where the canvas has shapes. The canvas uses the container's own
     * coordinates and belongs to the container. */
    void setMask(const Ref<Canvas>& canvas);
    const Ref<Canvas>& mask() const { return masking; }
    /** If true, touches on the children are reported as touches on the container itself. */
    void setTouchGroup(bool value) { touchGroup = value; }

    double ownWidth() const override;
    double ownHeight() const override;
    Node* hitTest(Point local) override;

    /** The dark picture behind a panel. It surrounds the panel with a shadow or dims the whole screen. Null
     * if the panel has none. */
    Ref<Node> vyrShadow;

protected:
    void paint(Painter& painter) override;
    void enterStage(Stage& stage) override;
    void leaveStage() override;
    /** Called when a child is added, removed, moved or resized. */
    virtual void contentChanged() { boxChanged(); }
    /** Runs a pending layout, so that places and sizes are correct when they are read. */
    virtual void settle() const {}
    Node* hitChildren(Point local);

    std::vector<Node*> children;

private:
    friend class Node;

    void place(Node* child, std::size_t index);
    Rectangle contentBox() const;

    std::optional<Rectangle> clipping;
    Ref<Canvas> masking;
    bool touchGroup = false;
};

}  // namespace engine
