#pragma once
#include "engine/tree/Control.h"

namespace engine {

/**
 * Follows one finger on a control, by the rule that everything pressable shares: other fingers don't count,
 * a disabled control forgets the press, and only a release over the control is a tap. When scrolling takes
 * the finger away, or the app goes to the background, the press just ends.
 */
class Press {
public:
    enum class News { none, began, moved, ended, tapped };

    News hear(const Event& event, const Control& control);
    void forget() { finger = none; }
    bool isHeld() const { return finger != none; }
    int id() const { return finger; }
    /** On the stage, when last heard of. */
    Point place() const { return lastPlace; }

private:
    static constexpr int none = -1;

    int finger = none;
    Point lastPlace;
};

}  // namespace engine
