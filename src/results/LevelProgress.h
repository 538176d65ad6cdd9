#pragma once
#include "ui/FittedText.h"

/** A bar that shows our progress to the next level. The result panels of all landscape games contain it. */
class LevelProgress : public Control {
public:
    /** Shows the experience and the level that OurPlayer contains now. */
    void refreshExperienceAndLevelText();

protected:
    void initialize() override;

private:
    Ref<ProgressBar> bar;
    FittedText progressText, levelLabel;
};
