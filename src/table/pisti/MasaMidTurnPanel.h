#pragma once
#include "table/pisti/PaperNote.h"

/** The notice "New turn starting...", which appears before the next deal. */
class MasaMidTurnPanel : public PaperNote {
public:
    void writeText();

protected:
    void initialize() override;

private:
    Ref<Label> text;
};
