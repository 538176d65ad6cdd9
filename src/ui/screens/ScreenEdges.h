// Lines and black areas at the edges of the screen, for windows that don't have the shape of the design area.
#pragma once
#include "facades/Vocabulary.h"

/** Thin lines along the edges of the design area. */
class ScreenBorderShowerS : public Control {
protected:
    void initialize() override;

private:
    void fitStage();
};

/** A black area directly below the stage. It is visible only when the stage is moved up. */
class ScreenBottomBlackMaker : public Control {
protected:
    void initialize() override;

private:
    void fitStage();

    Ref<Image> fill;
};
