#pragma once
#include "ui/FittedText.h"

/** How far we are on the way to the next level: in our own row of every result. */
class LevelProgress : public Control {
public:
    /** As OurPlayer has it now. */
    void refreshExperienceAndLevelText();

protected:
    void initialize() override;

private:
    Ref<ProgressBar> bar;
    FittedText progressText, levelLabel;
};
