#pragma once
#include "facades/Vocabulary.h"

/** The time that is left of our turn: full when it begins, and shrinking to the left. */
class TurnBar : public Control {
protected:
    void initialize() override;

private:
    void progressBarLoop();

    Ref<engine::Canvas> barMask;
};
