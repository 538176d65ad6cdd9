#pragma once
#include "facades/Vocabulary.h"

/**
 * A control that is pressed until the finger that touched it is lifted, even if this finger moves away
 * from the control. Further fingers are ignored. The press also ends when the control is disabled or
 * removed from the stage.
 */
class PressableControl : public Control {
public:
    enum class State { up, down };
    static constexpr State STATE_UP = State::up;
    static constexpr State STATE_DOWN = State::down;
    /** The event that the control sends when it is pressed or released. */
    static constexpr std::string_view EventStateChange = "MStateChange";

    State currentState() const { return state; }
    void setCurrentState(State value);
    void setEnabled(bool value) override;

protected:
    void initialize() override;
    void leaveStage() override;

    virtual bool hearsTouches() const { return isEnabled(); }
    virtual void fingerCame(const Touch&) {}
    virtual void fingerMoved(const Touch&) {}
    virtual void fingerLeft(const Touch&) {}
    virtual void stateChanged() {}

    void forgetFinger() { finger = noFinger; }
    /** Ends the press and ignores the finger until it touches the control again. */
    void letGo();

private:
    void touched(Event& event);

    static constexpr int noFinger = -1;
    int finger = noFinger;
    State state = STATE_UP;
};
