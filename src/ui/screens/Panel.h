#pragma once
#include "facades/Start.h"
#include "facades/Vocabulary.h"

/**
 * A box in the middle of the stage, which it keeps when the stage changes. It dims what lies behind it and
 * comes to the front when it is touched. Build steps of its kinds call this one first.
 */
class Panel : public Control {
public:
    /** What becomes of an open panel when we come to a table, or the next game begins there: nobody shall
     * miss a turn behind it. */
    enum WhenGameBegins {
        closes,  // players opened it to look around
        hides,   // opened again, it still has what was typed in
        waits,   // comes by itself, and again after the game
        stays    // it has to be read, or is about the game
    };
    virtual WhenGameBegins whenGameBegins() const = 0;
    /** A game begins: does what it says above. */
    virtual void makeWay();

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
