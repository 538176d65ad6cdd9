#include "engine/controls/ScrollBar.h"

#include "engine/Runtime.h"

namespace engine {
namespace {

constexpr double shortestThumb = 30;

}  // namespace

ScrollBar::ScrollBar(const Ref<Node>& thumb) : thumb(add(thumb)) {}

void ScrollBar::show(double newPosition, double newSeen, double newWhole) {
    if (newPosition == position && newSeen == seen && newWhole == whole) return;
    position = newPosition;
    seen = newSeen;
    whole = newWhole;
    invalidate();
}

void ScrollBar::setHorizontal(bool value) {
    isHorizontal = value;
    invalidate();
}

void ScrollBar::draw() {
    thumb->setVisible(whole > seen);  // hidden when all of the content is in view
    const double all = length(), share = whole > seen ? seen / whole : 1;
    thumbLength = std::min(all, std::max(shortestThumb, std::round(all * share)));
    const double way = whole > seen ? std::clamp(position / (whole - seen), 0.0, 1.0) : 0;
    const double start = std::round((all - thumbLength) * way);
    thumb->moveTo(isHorizontal ? Point{start, 0} : Point{0, start});
    thumb->resizeTo(isHorizontal ? Size{thumbLength, own.height} : Size{own.width, thumbLength});
}

Node* ScrollBar::hitTest(Point local) { return isVisible() && isTouchable() ? hitChildren(local) : nullptr; }

void ScrollBar::initialize() {
    on(Event::touched, this, &ScrollBar::onTouch);
    on(Event::removedFromStage, this, [this] { press.forget(); });
}

void ScrollBar::onTouch(Event& event) {
    const Press::News news = press.hear(event, *this);
    if (news == Press::News::none || event.finger->isCancelled) return;
    const double finger = along(stageToLocal(press.place()));
    if (news == Press::News::began) {
        runtime().touches().claim(press.id(), this, *stage());
        grip = finger - along(thumb->position());
        return;
    }
    const double way = length() - thumbLength;
    if (way > 0 && dragged) dragged((finger - grip) / way * (whole - seen));
}

}  // namespace engine
