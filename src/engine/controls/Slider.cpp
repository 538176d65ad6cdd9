#include "engine/controls/Slider.h"

#include "engine/Runtime.h"

namespace engine {

void Slider::setRange(const Range& range) {
    const double before = value();
    limits = range;
    const double all = range.maximum - range.minimum;
    // A slider has at most `most` steps. Because of rounding errors, the computed number of steps can be
    // slightly above a whole number. `hair` is subtracted, so that no additional step is made.
    constexpr double hair = 1e-6, most = 1e6;
    steps =
        range.step > 0 && all > 0 ? static_cast<int>(std::ceil(std::min(all / range.step, most) - hair)) : 0;
    chosen = positionOf(before);
    invalidate();
    if (value() != before) send(Event::change);
}

double Slider::valueAt(int position) const {
    return position > 0 && position == steps ? limits.maximum : limits.minimum + position * limits.step;
}

int Slider::positionOf(double value) const {
    if (steps == 0 || !(value > limits.minimum)) return 0;
    const int below = static_cast<int>(std::min((value - limits.minimum) / limits.step, double(steps - 1)));
    return value - valueAt(below) < valueAt(below + 1) - value ? below : below + 1;
}

void Slider::setPosition(int position) {
    const int wanted = std::clamp(position, 0, steps);
    if (wanted == chosen) return;
    chosen = wanted;
    invalidate();
    send(Event::change);
}

void Slider::setTrack(const Ref<Node>& picture) {
    if (track) track->dispose();
    track = addAt(picture, 0);
    invalidate();
}

void Slider::setThumb(const Ref<Node>& picture) {
    if (thumb) thumb->dispose();
    thumb = add(picture);
    invalidate();
}

void Slider::setInset(double pixels) {
    inset = pixels;
    invalidate();
}

double Slider::thumbX() const { return thumb ? thumb->x() : inset; }

double Slider::thumbWay() const {
    return std::max(0.0, own.width - 2 * inset - (thumb ? thumb->width() : 0));
}

void Slider::draw() {
    if (track) track->resizeTo(own);
    if (!thumb) return;
    const double share = steps > 0 ? (value() - limits.minimum) / (limits.maximum - limits.minimum) : 0;
    thumb->moveTo({inset + share * thumbWay(), std::round((own.height - thumb->height()) / 2)});
}

Node* Slider::hitTest(Point local) {
    if (Node* hit = Control::hitTest(local)) return hit;
    // A track is thinner than a finger, so touches a little above or below the slider are accepted, too.
    const double margin = own.height / 2;
    const bool isNear = Rectangle{0, -margin, own.width, own.height + 2 * margin}.contains(local);
    return isVisible() && isTouchable() && isNear ? this : nullptr;
}

void Slider::initialize() {
    on(Event::touched, this, &Slider::onTouch);
    on(Event::removedFromStage, this, [this] { press.forget(); });
}

void Slider::onTouch(Event& event) {
    const Press::News news = press.hear(event, *this);
    if (news == Press::News::none || (event.finger && event.finger->isCancelled)) return;
    const double finger = stageToLocal(press.place()).x, halfThumb = thumb ? thumb->width() / 2 : 0;
    if (news == Press::News::began) {
        runtime().touches().claim(press.id(), this, *stage());
        // If the finger presses the thumb beside its middle, the thumb doesn't jump. If the finger presses
        // the track, the thumb's middle moves to the finger.
        const double off = finger - (thumbX() + halfThumb);
        grip = std::abs(off) <= halfThumb ? off : 0;
        if (grip != 0) return;
    }
    if (thumbWay() <= 0) return;
    const double share = std::clamp((finger - grip - halfThumb - inset) / thumbWay(), 0.0, 1.0);
    setValue(limits.minimum + share * (limits.maximum - limits.minimum));
}

}  // namespace engine
