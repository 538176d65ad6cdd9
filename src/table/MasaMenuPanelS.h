#pragma once
#include "facades/Vocabulary.h"

/** The menu of the table: leave, options, play for pairs, invite … The table screen opens it. */
class MasaMenuPanelS : public Control {
public:
    /** When a press elsewhere last closed it: a button under that press must not open it again. */
    static inline double lastOutsideClickDisappearTime = 0;
};
