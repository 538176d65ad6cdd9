#pragma once
#include "facades/Start.h"
#include "facades/Vocabulary.h"

/**
 * A box that is always in the middle of the stage. The screen behind the box is darkened, and a touch brings
 * the box to the front. Derived classes have to call `Panel::initialize()` first in their own `initialize()`.
 */
class Panel : public Control {
public:
    /** The behaviour of an open panel when we come to a table or when the next game begins there. Most panels
     * disappear, so that players don't miss their turn. */
    enum WhenGameBegins {
        closes,  // for panels that players don't need during a game
        hides,   // for panels that keep typed texts until they are opened again
        waits,   // for panels that appear without a tap; they are shown again after the game
        stays    // for panels that have to be read or are about the game
    };
    virtual WhenGameBegins whenGameBegins() const = 0;
    /** Called when a game begins. Closes, hides or keeps the panel, depending on `whenGameBegins()`. */
    virtual void makeWay();

    /** Starts a short animation in which the panel grows and becomes brighter. PanelSlots calls this when the
     * panel is shown. */
    virtual void appear();

protected:
    void initialize() override;
    /** Sets the size in design units, rounded to whole ones. */
    void setNewSize(Size size);
    /** Called after the panel was added to the stage and after each resize of the stage. */
    virtual void resizeNow(double stageWidth, double stageHeight);
    /** Moves the panel to the middle of the stage. Call this after the panel has changed its size. */
    void fitStage();

private:
    void raiseWhenPressed(Event& touch);
};
