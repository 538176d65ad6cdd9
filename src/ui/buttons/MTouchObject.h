#pragma once
#include "ui/buttons/PressableControl.h"

/** Can be tapped as a whole and draws itself. A tap is a touch that begins and ends on it. */
class MTouchObject : public PressableControl {
public:
    /** Where on the stage the latest finger left any of them: asked by handlers of the tap. */
    static inline Point HELPER_POINT;

protected:
    void fingerLeft(const Touch& touch) override;
};
