#pragma once
#include "ui/buttons/VArezaControlMovable.h"

/** What the tables need to know of every tile and card that a finger may hold. While one is dragged it comes
 * closer: a little larger, with its shadow further away. */
class GenericPiece : public VArezaControlMovable {
public:
    /** The table's mark that the piece is held. Taking it away lets go of the piece first, so those who hear
     * of that still read the mark. */
    bool myIsButtonDown() const { return isHeld; }
    void setMyIsButtonDown(bool held) {
        if (!held) letGo();
        isHeld = held;
    }
    /** Ends a hold without a move: those who hear of it find the mark already gone. */
    void cancelHold() {
        isHeld = false;
        letGo();
    }
    /** For telling taps from drags; wall-clock milliseconds. */
    double lastMouseDown = 0, lastMouseUp = 0;

    /** Where it rests in the parent, and returns to when it is let go. */
    Point home;
    /** In the parent. */
    Point worldPosition() const { return position(); }

protected:
    void stateChanged() override;
    /** The program took the finger away, as when the app goes to the background: that is no move either. */
    void fingerLeft(const Touch& touch) override {
        if (touch.isCancelled) isHeld = false;
    }
    /** Also while the piece is shown smaller. */
    void setOwnSize(Size size) { resizeTo({size.width * scaleX(), size.height * scaleY()}); }

private:
    bool isHeld = false;
};
