#include "engine/tree/Container.h"

#include "engine/drawing/Canvas.h"
#include "engine/drawing/Painter.h"
#include "engine/tree/Stage.h"

namespace engine {

Container::~Container() {
    for (Node* child : children) {
        child->up = nullptr;
        delete child;
    }
}

void Container::place(Node* child, std::size_t index) {
    if (!isAlive() || !child->isAlive() || child->contains(this)) return;
    if (child->up == this) {
        const auto from = static_cast<std::size_t>(indexOf(child));
        const std::size_t to = std::min(index, children.size() - 1);
        const auto begin = children.begin();
        if (from < to)
            std::rotate(begin + from, begin + from + 1, begin + to + 1);
        else
            std::rotate(begin + to, begin + from, begin + from + 1);
        contentChanged();
        looksChanged();
        return;
    }
    if (child->up) child->up->remove(child);
    children.insert(children.begin() + std::min(index, children.size()), child);
    child->up = this;
    contentChanged();
    looksChanged();
    if (stage()) child->enterStage(*stage());
}

void Container::remove(Node* child) {
    if (!child || child->up != this || !isAlive()) return;
    const bool wasOnStage = child->isOnStage();
    std::erase(children, child);
    child->up = nullptr;
    contentChanged();
    looksChanged();
    if (wasOnStage) child->leaveStage();
}

void Container::disposeChildren() {
    // A listener may dispose this container while a child is removed. The other children are then disposed
    // already, so the loop ends.
    while (isAlive() && !children.empty()) children.back()->dispose();
}

void Container::replace(Node* child, Node* other) {
    const int index = indexOf(child);
    if (index < 0 || child == other) return;
    remove(child);
    place(other, static_cast<std::size_t>(index));
}

void Container::toTop(Node* child) {
    if (child && child->up == this) place(child, children.size());
}

int Container::indexOf(const Node* child) const {
    const auto found = std::ranges::find(children, child);
    return found == children.end() ? -1 : static_cast<int>(found - children.begin());
}

void Container::setClip(std::optional<Rectangle> rectangle) {
    if (rectangle == clipping) return;
    clipping = rectangle;
    looksChanged();
}

void Container::setMask(const Ref<Canvas>& canvas) {
    if (masking && !(masking == canvas)) masking->dispose();
    masking = canvas;
    if (masking) masking->serveAsMaskOf(this);
    looksChanged();
}

Rectangle Container::contentBox() const {
    Rectangle box;
    for (const Node* child : children)
        if (child->isVisible()) box = box.joinedWith(child->box());
    return box;
}

double Container::ownWidth() const { return contentBox().width; }
double Container::ownHeight() const { return contentBox().height; }

Node* Container::hitChildren(Point local) {
    if (clipping && !clipping->contains(local)) return nullptr;
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        if (!(*child)->isVisible() || !(*child)->isTouchable()) continue;
        if (Node* hit = (*child)->hitTest((*child)->transform().inverse().apply(local)))
            return touchGroup ? this : hit;
    }
    return nullptr;
}

Node* Container::hitTest(Point local) { return isVisible() && isTouchable() ? hitChildren(local) : nullptr; }

void Container::paint(Painter& painter) {
    const Painter::Cut cut(painter, clipping, masking.get());
    for (std::size_t i = 0; i < children.size(); ++i) children[i]->render(painter);
}

void Container::enterStage(Stage& stage) {
    Node::enterStage(stage);
    // Uses a copy of the list, because children that enter the stage may add or remove other children. Skips
    // the children that `build()` has just added, because they have entered the stage already.
    const auto asTheyWere = children;
    for (Node* child : asTheyWere)
        if (child->isAlive() && child->up == this && isOnStage() && !child->isOnStage())
            child->enterStage(stage);
}

void Container::leaveStage() {
    if (!isOnStage()) return;
    Node::leaveStage();
    const auto asTheyWere = children;
    for (Node* child : asTheyWere)
        if (child->up == this && !isOnStage()) child->leaveStage();
}

}  // namespace engine
