#pragma once
#include "engine/tree/Control.h"

namespace engine {

/**
 * Follows one finger on a control, by the same rules for everything that can be pressed. Further fingers are
 * ignored, a disabled control forgets the press, and only a release over the control is a tap. If a list
 * begins to scroll or the app becomes inactive, the press ends without a tap.
 */
class Press {
public:
    enum class News { none, began, moved, ended, tapped };

    News hear(const Event& event, const Control& control);
    void forget() { finger = none; }
    bool isHeld() const { return finger != none; }
    int id() const { return finger; }
    /** The last known place of the finger on the stage. */
    Point place() const { return lastPlace; }

private:
    static constexpr int none = -1;

    int finger = none;
    Point lastPlace;
};

}  // namespace engine
