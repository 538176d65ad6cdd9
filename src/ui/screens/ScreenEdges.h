// What frames the design area on screens of another shape.
#pragma once
#include "facades/Vocabulary.h"

/** Thin lines along the edges of the design area. */
class ScreenBorderShowerS : public Control {
protected:
    void initialize() override;

private:
    void fitStage();
};

/** Black below the stage, for what is moved up from there. */
class ScreenBottomBlackMaker : public Control {
protected:
    void initialize() override;

private:
    void fitStage();

    Ref<Image> fill;
};
