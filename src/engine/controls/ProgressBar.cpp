#include "engine/controls/ProgressBar.h"

namespace engine {

ProgressBar::ProgressBar() : filled(add(make<Container>())) {}

void ProgressBar::setBackground(const Ref<Node>& picture) {
    if (backgroundPicture) backgroundPicture->dispose();
    backgroundPicture = addAt(picture, 0);
    invalidate();
}

void ProgressBar::setFill(const Ref<Node>& picture) {
    if (fillPicture) fillPicture->dispose();
    fillPicture = filled->add(picture);
    invalidate();
}

void ProgressBar::setRange(double minimum, double maximum) {
    lowest = minimum;
    highest = std::max(minimum, maximum);
    setValue(current);
    invalidate();
}

void ProgressBar::setValue(double value) {
    const double wanted = std::isnan(value) ? lowest : std::clamp(value, lowest, highest);
    if (wanted == current) return;
    current = wanted;
    invalidate();
}

void ProgressBar::draw() {
    if (backgroundPicture) backgroundPicture->resizeTo(own);
    if (fillPicture) fillPicture->resizeTo(own);
    const double share = highest > lowest ? (current - lowest) / (highest - lowest) : 0;
    filled->setClip(Rectangle{0, 0, own.width * share, own.height});
}

}  // namespace engine
