#pragma once
#include "ui/buttons/VArezaControlMovable.h"

/** The base of the tiles and cards on a table. A piece is a little larger and has a shadow while a
 * player drags it. */
class GenericPiece : public VArezaControlMovable {
public:
    /** Whether the table has marked the piece as held by the player. */
    bool myIsButtonDown() const { return isHeld; }
    /** Sets or removes the mark that the piece is held. Before the mark is removed, the piece is released.
     * The table handles this like a release by the player. */
    void setMyIsButtonDown(bool held) {
        if (!held) letGo();
        isHeld = held;
    }
    /** Releases the piece without a move. `myIsButtonDown()` is false before the release is sent, so the
     * table only lets the piece return to its place. */
    void cancelHold() {
        isHeld = false;
        letGo();
    }
    /** The times of the latest press and release, in wall-clock milliseconds. Tables use them to distinguish
     * taps from drags. */
    double lastMouseDown = 0, lastMouseUp = 0;

    /** The piece's own place in its parent. The piece returns there when the player releases it. */
    Point home;
    /** The current place in the parent. */
    Point worldPosition() const { return position(); }

protected:
    void stateChanged() override;
    /** A touch can be cancelled, for example when the app goes to the background. Then the release
     * is no move. */
    void fingerLeft(const Touch& touch) override {
        if (touch.isCancelled) isHeld = false;
    }
    /** Sets the size that the piece has without its scale. `resizeTo()` expects the scaled size. */
    void setOwnSize(Size size) { resizeTo({size.width * scaleX(), size.height * scaleY()}); }

private:
    bool isHeld = false;
};
