#pragma once
#include "ui/screens/Panel.h"

/** The window of a private chat. Until it is built its operations have no effect. */
class PrivateChatPanelS : public Panel {
public:
    /** A tap on the window's shortcut in the top bar: shows it in front, or hides it. */
    virtual void toggleVisibility() {}
};
