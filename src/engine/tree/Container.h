#pragma once
#include "engine/tree/Node.h"

namespace engine {

class Canvas;

/** A node with children, drawn from the first to the last. Without a size of its own it measures them. */
class Container : public Node {
public:
    ~Container() override;

    /** Puts a child on top, or only moves it there; gives it back. Its build step has run when this returns,
        if the container is on the stage. */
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
    /** Takes a child out and keeps it alive. */
    void remove(Node* child);
    template <class T>
    void remove(const Ref<T>& child) {
        remove(child.get());
    }
    void disposeChildren();
    /** Puts another node into a child's place; the child stays alive. */
    void replace(Node* child, Node* other);
    void toTop(Node* child);
    int indexOf(const Node* child) const;
    std::size_t childCount() const { return children.size(); }
    Node* childAt(std::size_t index) const { return children.at(index); }
    const std::vector<Node*>& allChildren() const { return children; }

    /** Shows only what lies inside, in own coordinates; none shows all. */
    void setClip(std::optional<Rectangle> rectangle);
    const std::optional<Rectangle>& clip() const { return clipping; }
    /** Cuts the pictures below to the shapes of a canvas in own coordinates. The container owns it. */
    void setMask(const Ref<Canvas>& canvas);
    const Ref<Canvas>& mask() const { return masking; }
    /** Answers touches for its children. */
    void setTouchGroup(bool value) { touchGroup = value; }

    double ownWidth() const override;
    double ownHeight() const override;
    Node* hitTest(Point local) override;

    /** A free place where a panel keeps the glow that lies behind it. */
    Ref<Node> vyrShadow;

protected:
    void paint(Painter& painter) override;
    void enterStage(Stage& stage) override;
    void leaveStage() override;
    /** A child came, went, moved or changed its box. */
    virtual void contentChanged() { boxChanged(); }
    /** Does what is pending before somebody reads a place or a size. */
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
