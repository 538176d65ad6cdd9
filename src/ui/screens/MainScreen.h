#pragma once
#include "facades/Vocabulary.h"

/** The base of the large screens and bars, for example the lobby, the saloon, the table and the top bar. Most
 * of them are only hidden, not disposed, when the player leaves them. */
class MainScreen : public Control {
public:
    /** Shows or hides the screen. Derived screens can do more work here. */
    virtual void changeVisibility(bool visible) { setVisible(visible); }
    /** Called when a game begins at our table. Screens that cover the table then have to disappear. */
    virtual void makeWay() {}
};
