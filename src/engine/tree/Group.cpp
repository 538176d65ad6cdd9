#include "engine/tree/Group.h"

namespace engine {

void Group::setLayout(Layout layout) {
    chosenLayout = std::move(layout);
    layoutChanged();
}

void Group::anchor(Node* child, Anchors anchors) {
    if (!std::holds_alternative<AnchorLayout>(chosenLayout)) chosenLayout = AnchorLayout{};
    auto& all = std::get<AnchorLayout>(chosenLayout).anchors;
    std::erase_if(all, [&](const auto& each) { return !each.first || each.first == child; });
    all.emplace_back(child, std::move(anchors));
    layoutChanged();
}

void Group::setBackground(const Ref<Node>& picture) {
    if (backgroundPicture == picture) return;
    if (backgroundPicture) backgroundPicture->setVisible(false);
    backgroundPicture = picture;
    if (!picture) return;
    picture->setInLayout(false);
    picture->setVisible(true);
    addAt(picture, 0);
    layoutChanged();
}

void Group::setMinimumWidth(double width) {
    if (width == minimum.width) return;
    minimum.width = width;
    layoutChanged();
}

void Group::setMinimumHeight(double height) {
    if (height == minimum.height) return;
    minimum.height = height;
    layoutChanged();
}

Node* Group::hitTest(Point local) {
    if (!isVisible() || !isTouchable()) return nullptr;
    if (Node* hit = hitChildren(local)) return hit;
    const bool isSurface = !measuresItself() || (backgroundPicture && backgroundPicture->isVisible());
    return isSurface ? Control::hitTest(local) : nullptr;
}

void Group::contentChanged() {
    // Changes that the layout itself makes must not start another layout.
    if (!isPlacing && !isArranging()) layoutChanged();
}

void Group::sizeSet(Size size) {
    if (size == own || isPlacing) return;
    isStale = true;
    Control::sizeSet(size);
}

void Group::layoutChanged() {
    if (!std::exchange(isStale, true) && measuresItself()) boxChanged();
    invalidate();
}

void Group::settle() const {
    if (isInitialized() && !isBuilding()) return Control::settle();
    // Somebody reads the size before the group is completely built. So the children that exist by
    // now are arranged first.
    settled();
    if (isStale && !isPlacing) const_cast<Group*>(this)->arrangeChildren();
}

void Group::layout() {
    const Size before = own;
    arrangeChildren();
    if (own == before) return;
    // The layout has changed the group's size. Children whose size depends on it are updated, and all
    // children are arranged again.
    beforeLayout();
    arrangeChildren();
}

void Group::arrangeChildren() {
    isStale = false;
    isPlacing = true;
    struct Finished {
        bool& isPlacing;
        ~Finished() { isPlacing = false; }
    } finished{isPlacing};

    placed.clear();
    std::ranges::copy_if(children, std::back_inserter(placed),
                         [](const Node* child) { return child->isInLayout(); });
    LayoutRoom room{.minimum = minimum};
    if (isWidthSet) room.width = own.width;
    if (isHeightSet) room.height = own.height;
    const Size size = arrange(chosenLayout, placed, room);
    if (size != own) {
        own = size;
        boxChanged();
    }
    if (backgroundPicture) backgroundPicture->resizeTo(own);
}

}  // namespace engine
