#pragma once
#include "engine/tree/Control.h"

namespace engine {

/**
 * Decides whether a finger that presses a control makes a tap. The finger must be released over the control.
 * If the control is disabled, a list begins to scroll or the app becomes inactive, the press ends without a
 * tap. Further fingers on the control are ignored.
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
