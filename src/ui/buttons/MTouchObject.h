#pragma once
#include "ui/buttons/PressableControl.h"

/** A control that sends `Event::triggered` when it is tapped. A tap is a touch that begins and ends
 * on the control. */
class MTouchObject : public PressableControl {
public:
    /** The place on the stage where the latest touch of any MTouchObject ended. Handlers of a tap
     * can read it. */
    static inline Point HELPER_POINT;

protected:
    void fingerLeft(const Touch& touch) override;
};
