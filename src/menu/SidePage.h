#pragma once
#include "facades/Vocabulary.h"

/** A page of the side panel. It is as large as the panel tells and lives while it is chosen. */
class SidePage : public Control {
public:
    /** Takes the panel's present room; while the language changes, it takes its texts anew, too. */
    virtual void resizeNow();
    /** What the page shows was changed elsewhere. */
    virtual void refreshStates() {}

protected:
    virtual void setTexts() {}
};
