#pragma once
#include "ui/buttons/MButton.h"

/** A tab or a choice: it shows a third picture while it is switched on, and then may ignore taps. */
class MButtonSwitch : public MButton {
public:
    MButtonSwitch(double width, double height, bool disableWhenSelected = true)
        : MButton(width, height), disableWhenSelected(disableWhenSelected) {}

    void setSwitchedBackground(const Ref<Node>& picture);
    /** Needs a switched picture. */
    void setSwitchedState(bool on);
    bool isSwitched() const { return switchedBackground && switchedBackground->isVisible(); }

protected:
    void initialize() override;
    void myDraw() override;

private:
    bool disableWhenSelected;
    Ref<Node> switchedBackground;
};
