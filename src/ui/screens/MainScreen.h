#pragma once
#include "facades/Vocabulary.h"

/** A screen that exists for the whole run and is shown and hidden: lobby, saloon, table, the bars. */
class MainScreen : public Control {
public:
    /** Screens with work to do when they come or go do it here. */
    virtual void changeVisibility(bool visible) { setVisible(visible); }
    /** A game begins at our table: whatever covers it goes. */
    virtual void makeWay() {}
};
