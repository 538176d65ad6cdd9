#pragma once
#include "ui/buttons/VArezaControlMovable.h"

/** The base of the tiles and cards on a table. A piece is a little larger and has a shadow while a
 * player drags it. */
class GenericPiece : public VArezaControlMovable {
public:
    /** Whether the table has marked the piece as held by the player. */
    bool myIsButtonDown() const { return isHeld; }
    /** Marks the piece as held by the player, or releases the piece and removes the mark. The table handles
     * this release as if the player had lifted the finger. */
    void setMyIsButtonDown(bool held) {
        if (!held) letGo();
        isHeld = held;
    }
    /** Releases the piece without making a move in the game. The table only lets the piece return to its
     * place, because `myIsButtonDown()` is already false when the table handles the release. */
    void cancelHold() {
        isHeld = false;
        letGo();
    }
    /** The times of the latest press and release, in milliseconds since 1970. Tables use them to distinguish
     * taps from drags. */
    double lastMouseDown = 0, lastMouseUp = 0;

    /** The piece's own place in its parent. The piece returns there when the player releases it. */
    Point home;
    /** The current place in the parent. */
    Point worldPosition() const { return position(); }

protected:
    void stateChanged() override;
    /** After a cancelled touch, the piece returns to its place and no move is made in the game. A touch is
     * cancelled, for example, when the app goes to the background. */
    void fingerLeft(const Touch& touch) override {
        if (touch.isCancelled) isHeld = false;
    }
    /** Sets the size that the piece has without its scale. `resizeTo()` expects the scaled size. */
    void setOwnSize(Size size) { resizeTo({size.width * scaleX(), size.height * scaleY()}); }

private:
    bool isHeld = false;
};
