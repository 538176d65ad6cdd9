#include "engine/Control.h"

#include "engine/Stage.h"

namespace engine {

void Control::setEnabled(bool value) {
    if (value == enabled) return;
    enabled = value;
    invalidate();
}

void Control::build() {
    if (initialized) {
        // Changed while it was away: whoever asked then could not be queued.
        if (pending) stage()->pendingControls.push_back(this);
        return;
    }
    initialized = true;
    initialize();
    invalidate();
}

void Control::invalidate() {
    looksChanged();
    if (pending) return;
    pending = true;
    if (stage()) stage()->pendingControls.push_back(this);
    if (measuresItself()) boxChanged();
}

void Control::validate() {
    if (!pending || validating || !initialized || !isAlive()) return;
    pending = false;
    validating = true;
    struct Finished {
        bool& validating;
        ~Finished() { validating = false; }
    } finished{validating};
    beforeLayout();
    draw();
    layout();
    afterLayout();
}

void Control::settle() const {
    // Reading a place or a size must give what the next frame will show.
    if (pending && !validating) const_cast<Control*>(this)->validate();
}

double Control::ownWidth() const {
    settle();
    return own.width;
}

double Control::ownHeight() const {
    settle();
    return own.height;
}

void Control::sizeSet(Size size) {
    if (size != own && !validating) invalidate();
}

Node* Control::hitTest(Point local) {
    if (!isVisible() || !isTouchable()) return nullptr;
    if (Node* hit = hitChildren(local)) return hit;
    return Rectangle{0, 0, ownWidth(), ownHeight()}.contains(local) ? this : nullptr;
}

}  // namespace engine
