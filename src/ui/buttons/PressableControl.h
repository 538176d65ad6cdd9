#pragma once
#include "facades/Vocabulary.h"

/**
 * A control that is down for as long as the finger that began on it, wherever that finger goes. Further
 * fingers count for nothing. When it is disabled or taken off the stage it lets go at once.
 */
class PressableControl : public Control {
public:
    enum class State { up, down };
    static constexpr State STATE_UP = State::up;
    static constexpr State STATE_DOWN = State::down;
    /** Sent at every change of the state. */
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
    /** Forgets the finger and goes up. */
    void letGo();

private:
    void touched(Event& event);

    static constexpr int noFinger = -1;
    int finger = noFinger;
    State state = STATE_UP;
};
