#include "engine/controls/ScrollContainer.h"

#include "engine/Runtime.h"

namespace engine {
namespace {

/** When the content is pulled beyond its edge, it moves by this share of the finger's movement. */
constexpr double pull = 1.0 / 3;
/** A press stops content that is still rolling. If the content had further to roll than this distance, the
 * press doesn't also tap the control under the finger. */
constexpr double nearlyStill = 20;

}  // namespace

ScrollContainer::ScrollContainer(Axis axis) : axis(axis), contentGroup(Control::add(make<Group>())) {}

void ScrollContainer::setBackground(const Ref<Node>& picture) {
    if (backgroundPicture) backgroundPicture->dispose();
    backgroundPicture = picture;
    if (picture) Control::addAt(picture, 0);
    invalidate();
}

void ScrollContainer::setBar(const Ref<Node>& thumb) {
    if (bar) bar->dispose();
    bar = nullptr;
    if (!thumb) return;
    bar = Control::add(make<ScrollBar>(thumb));
    bar->setHorizontal(axis == Axis::horizontal);
    bar->onDrag([this](double wanted) {
        if (isEnabled()) setScrollPosition(wanted);
    });
    invalidate();
}

void ScrollContainer::setBarThickness(double pixels) {
    barThickness = pixels;
    invalidate();
}

void ScrollContainer::setBarVisible(bool value) {
    if (bar) bar->setVisible(value);
}

void ScrollContainer::initialize() {
    on(Event::touched, this, &ScrollContainer::onTouch);
    on(Event::removedFromStage, this, [this] {
        finger = -1;
        isDragging = false;
        stopMoving();
    });
}

void ScrollContainer::contentChanged() {
    if (!isArranging()) invalidate();
}

double ScrollContainer::fitContent() {
    if (axis == Axis::vertical) {
        contentGroup->setWidth(own.width);
        contentGroup->setMinimumHeight(own.height);
        return contentGroup->height();
    }
    contentGroup->setHeight(own.height);
    contentGroup->setMinimumWidth(own.width);
    return contentGroup->width();
}

void ScrollContainer::draw() {
    setClip(Rectangle{0, 0, own.width, own.height});
    if (backgroundPicture) backgroundPicture->resizeTo(own);
    length = fitContent();
    const bool isHeldOutside = isDragging || motion.isMoving() || isFollowing;
    showAt(isHeldOutside ? position : std::clamp(position, 0.0, greatestFor(length)));
    if (!bar) return;
    const bool isDown = axis == Axis::vertical;
    bar->moveTo(isDown ? Point{own.width - barThickness, 0} : Point{0, own.height - barThickness});
    bar->resizeTo(isDown ? Size{barThickness, own.height} : Size{own.width, barThickness});
    bar->show(shownPosition, viewLength(), length);
}

double ScrollContainer::contentLength() const {
    settle();
    return length;
}

double ScrollContainer::greatestScrollPosition() const { return greatestFor(contentLength()); }

void ScrollContainer::setScrollPosition(double wanted) {
    stopMoving();
    isFollowing = false;
    const double inside = std::clamp(wanted, 0.0, greatestScrollPosition());
    // If a finger is dragging the content, the drag continues from the new position.
    dragStart += inside - position;
    showAt(inside);
}

void ScrollContainer::scrollLike(const ScrollContainer& other) {
    stopMoving();
    isFollowing = true;
    showAt(other.position);
}

void ScrollContainer::shiftPosition(double by) {
    position += by;
    dragStart += by;
    motion.shift(by);
}

void ScrollContainer::showAt(double wanted) {
    position = wanted;
    const double unit = runtime().stage().pixelsPerUnit();
    const double shown = std::round(wanted * unit) / unit;  // rounded to whole pixels of the screen
    contentGroup->moveTo(axis == Axis::vertical ? Point{0, -shown} : Point{-shown, 0});
    if (shown == shownPosition) return;
    shownPosition = shown;
    send(Event::scroll);
}

double ScrollContainer::along(Point stagePoint) const {
    const Point local = stageToLocal(stagePoint);
    return axis == Axis::vertical ? local.y : local.x;
}

bool ScrollContainer::canScroll() const { return isAlwaysScrollable || greatestScrollPosition() > 0; }

void ScrollContainer::onTouch(Event& event) {
    if (!isEnabled()) {
        if (std::exchange(isDragging, false)) letGo();
        finger = -1;
        return;
    }
    if (finger < 0) {
        if (const Touch* touch = event.touch(this, TouchPhase::began)) press(*touch);
        return;
    }
    const Touch* touch = event.touch(this, std::nullopt, finger);
    if (!touch) return;
    const double now = runtime().scheduler().now(), place = along(touch->position);
    if (touch->phase == TouchPhase::moved) {
        Container* claimer = runtime().touches().claimerOf(finger);
        if (!isDragging) {
            const double threshold =
                minimumDragDistance * runtime().platform().dotsPerInch() / runtime().stage().pixelsPerUnit();
            // This container doesn't scroll if another control has taken the touch, for example a slider
            // or an inner list.
            if ((claimer && claimer != this) || std::abs(place - fingerStart) <= threshold || !canScroll())
                return;
            takeHold(place);
        }
        motion.track(place, now);
        drag(place);
        return;
    }
    finger = -1;
    if (!std::exchange(isDragging, false)) return;
    if (touch->isCancelled) motion.forgetFinger();
    letGo();
}

void ScrollContainer::press(const Touch& touch) {
    finger = touch.id;
    fingerStart = along(touch.position);
    motion.forgetFinger();
    if (!motion.isMoving()) return;
    const bool wasRolling = motion.wayLeft(runtime().scheduler().now()) > nearlyStill;
    stopMoving();
    if (wasRolling && !runtime().touches().claimerOf(finger))
        runtime().touches().cancelInside(finger, this, *stage());
    letGo();
}

void ScrollContainer::takeHold(double place) {
    stopMoving();
    runtime().touches().claim(finger, this, *stage());
    isDragging = true;
    fingerStart = place;
    const double inside = std::clamp(position, 0.0, greatestScrollPosition());
    dragStart = inside + (position - inside) / pull;
}

void ScrollContainer::drag(double place) {
    double wanted = dragStart - (place - fingerStart);
    const double greatest = greatestScrollPosition(), inside = std::clamp(wanted, 0.0, greatest);
    wanted = inside + (isElastic ? (wanted - inside) * pull : 0);
    showAt(wanted);
}

void ScrollContainer::letGo() {
    const double now = runtime().scheduler().now(), speed = -motion.fingerSpeed(now);
    const double inside = std::clamp(position, 0.0, greatestScrollPosition());
    if (position != inside)
        motion.glide(position, inside, now);
    else if (speed != 0)
        motion.roll(position, speed, now);
    else
        return;
    movement.cancel();
    movement = everyFrame(this, [this] { moveOn(); });
}

void ScrollContainer::moveOn() {
    const double now = runtime().scheduler().now(), wanted = motion.positionAt(now);
    const double inside = std::clamp(wanted, 0.0, greatestScrollPosition());
    const bool isReturning = position < 0 || position > greatestScrollPosition();
    const bool hasHitEdge = !isReturning && wanted != inside;
    if (hasHitEdge || motion.isOverAt(now)) stopMoving();
    showAt(isReturning ? wanted : inside);
}

void ScrollContainer::stopMoving() {
    motion.stop();
    movement.cancel();
}

}  // namespace engine
