#pragma once
#include "ui/buttons/PressableControl.h"

/** A handle: dragging it moves its target, which may be the handle itself. It is no button. */
class VArezaControlMovable : public PressableControl {
public:
    /** Where the latest touch of any handle began, or its target last followed it. Tables read it when a card
     * is pressed. */
    static inline Point HELPER_POINT_LAST;
    /** Where the finger of this handle is, or was last. */
    Point fingerPlace() const { return followed; }

    const Ref<Control>& objectToMove() const { return target; }
    /** Nothing makes the handle deaf, until there is a target again. One that never had a target still tells
     * its state. */
    void setObjectToMove(const Ref<Control>& object);

protected:
    bool hearsTouches() const override { return !isDeaf && PressableControl::hearsTouches(); }
    void fingerCame(const Touch& touch) override;
    void fingerMoved(const Touch& touch) override;
    void stateChanged() override;

private:
    Ref<Control> target;
    /** Each handle has its own, so that two fingers can drag two things. */
    Point followed;
    bool isDeaf = false;
};
