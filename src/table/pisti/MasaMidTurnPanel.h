#pragma once
#include "table/pisti/PaperNote.h"

/** "New turn starting..." */
class MasaMidTurnPanel : public PaperNote {
public:
    void writeText();

protected:
    void initialize() override;

private:
    Ref<Label> text;
};
