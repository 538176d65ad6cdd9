#pragma once
#include "facades/Vocabulary.h"

/** Shows the time that is left of our turn. The bar is full when the turn begins, and shrinks to the left. */
class TurnBar : public Control {
protected:
    void initialize() override;

private:
    void progressBarLoop();

    Ref<engine::Canvas> barMask;
};
