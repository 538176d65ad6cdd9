#include "engine/controls/Toggle.h"

namespace engine {

void Toggle::setSelected(bool value) {
    if (value == selected) return;
    selected = value;
    invalidate();
    send(Event::change);
}

void Toggle::setThumb(const Ref<Node>& picture) {
    if (thumb) thumb->dispose();
    thumb = add(picture);
    invalidate();
}

void Toggle::setTracks(const Ref<Node>& on, const Ref<Node>& off) {
    onTrack = wrapTrack(onTrack, on);
    offTrack = wrapTrack(offTrack, off);
    invalidate();
}

Ref<Container> Toggle::wrapTrack(const Ref<Container>& before, const Ref<Node>& picture) {
    if (before) before->dispose();
    if (!picture) return {};
    const auto track = addAt(make<Container>(), 0);
    track->add(picture);
    return track;
}

void Toggle::setPaddings(double left, double right) {
    paddingLeft = left;
    paddingRight = right;
    invalidate();
}

void Toggle::initialize() {
    on(Event::touched, this, &Toggle::onTouch);
    on(Event::removedFromStage, this, [this] { press.forget(); });
}

void Toggle::onTouch(Event& event) {
    if (press.hear(event, *this) == Press::News::tapped) setSelected(!selected);
}

void Toggle::cutTrack(const Ref<Container>& track, double from, double to) {
    if (!track) return;
    track->childAt(0)->resizeTo(own);
    track->setClip(Rectangle{from, 0, to - from, own.height});
}

void Toggle::draw() {
    double meeting = selected ? own.width : 0;
    if (thumb) {
        const double left = selected ? own.width - paddingRight - thumb->width() : paddingLeft;
        thumb->moveTo({left, std::round((own.height - thumb->height()) / 2)});
        meeting = std::clamp(left + thumb->width() / 2, 0.0, own.width);
    }
    cutTrack(onTrack, 0, offTrack ? meeting : own.width);
    cutTrack(offTrack, meeting, own.width);
}

}  // namespace engine
