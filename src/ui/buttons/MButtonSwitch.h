#pragma once
#include "ui/buttons/MButton.h"

/** A button for tabs and choices. It shows a third picture while it is switched on. With
 * `disableWhenSelected`, the button ignores taps while it is switched on. */
class MButtonSwitch : public MButton {
public:
    MButtonSwitch(double width, double height, bool disableWhenSelected = true)
        : MButton(width, height), disableWhenSelected(disableWhenSelected) {}

    void setSwitchedBackground(const Ref<Node>& picture);
    /** Has no effect before `setSwitchedBackground()` was called. */
    void setSwitchedState(bool on);
    bool isSwitched() const { return switchedBackground && switchedBackground->isVisible(); }

protected:
    void initialize() override;
    void myDraw() override;

private:
    bool disableWhenSelected;
    Ref<Node> switchedBackground;
};
