#pragma once
#include "facades/Vocabulary.h"

/** A page of the side panel. The panel sets its size. Except for the menu, a page
 * exists only while it is chosen. */
class SidePage : public Control {
public:
    /** Moves the page to its place in the panel and resizes it. While the language is being changed,
     * this function also sets the page's texts again. */
    virtual void resizeNow();
    /** Updates the page after the data that it shows was changed elsewhere. */
    virtual void refreshStates() {}

protected:
    virtual void setTexts() {}
};
