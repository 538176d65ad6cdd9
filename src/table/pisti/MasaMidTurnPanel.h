#pragma once
#include "table/pisti/PaperNote.h"

/** "New turn starting..." */
class MasaMidTurnPanel : public PaperNote {
protected:
    void initialize() override;
};
