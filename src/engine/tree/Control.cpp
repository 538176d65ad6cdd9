#include "engine/tree/Control.h"

#include "engine/tree/Stage.h"

namespace engine {
namespace {

/** Sets a flag to true, and back to false at the end of the scope, even after an exception. */
struct Raised {
    explicit Raised(bool& flag) : flag(flag) { flag = true; }
    ~Raised() { flag = false; }
    Raised(const Raised&) = delete;
    bool& flag;
};

}  // namespace

void Control::setEnabled(bool value) {
    if (value == enabled) return;
    enabled = value;
    invalidate();
}

void Control::build() {
    if (initialized) {
        // The control was invalidated while it wasn't on the stage. Its redraw can be queued only now.
        if (pending) stage()->pendingControls.push_back(this);
        return;
    }
    initialized = true;
    {
        const Raised underConstruction(building);
        initialize();
    }
    // Without a stage, an earlier `invalidate()` only set this flag and didn't queue a redraw. So the flag is
    // reset, and the redraw is requested again.
    pending = false;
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
    if (!pending || validating || building || !initialized || !isAlive()) return;
    pending = arranged = false;
    const Raised inProgress(validating);
    draw();
    beforeLayout();
    layout();
    arranged = true;
    afterLayout();
}

void Control::settle() const {
    // First runs the pending layouts of the parents, because they can change the size of this control.
    settled();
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
