#pragma once
#include "table/pisti/PaperNote.h"

/** Counts down the seconds until a quick game starts. */
class MasaQuickGameInfoPanel : public PaperNote {
public:
    void resizeNow(double width, double height) override;
    void startAnimationsNow(int seconds);

protected:
    void initialize() override;

private:
    void refreshNow();

    Ref<Label> text;
    double targetTime = 0;
    Running collisionCheckCall;
};
