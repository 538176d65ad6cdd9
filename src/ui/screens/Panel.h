#pragma once
#include "facades/Start.h"
#include "facades/Vocabulary.h"

/**
 * A box in the middle of the stage, which it keeps when the stage changes. It dims what lies behind it and
 * comes to the front when it is touched. Build steps of its kinds call this one first.
 */
class Panel : public Control {
public:
    /** Grows a little and brightens, so that the eye finds it. The manager calls it when the panel is shown.
     */
    virtual void appear();

protected:
    void initialize() override;
    /** Design units. */
    void setNewSize(Size size);
    /** Runs after the build step and after each change of the stage. */
    virtual void resizeNow(double stageWidth, double stageHeight);
    /** After the panel has changed its size. */
    void fitStage();

private:
    void raiseWhenPressed(Event& touch);
};
