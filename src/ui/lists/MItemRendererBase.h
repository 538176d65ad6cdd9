#pragma once
#include "facades/Vocabulary.h"

/**
 * A list row that shows when it is pressed. A pick (a touch that ends where it began: on the row) sends
 * `longPress`, `change` and `triggered`, all bubbling, and selects the row.
 */
class MItemRendererBase : public ListRow {
public:
    enum class State {
        up,
        down,
        /** The finger is held, but has left the row. */
        downOut
    };
    /** Sent at every change of the state; rows draw themselves anew. */
    static constexpr std::string_view StateChange = "StateChange";

    State currentState() const { return state; }
    void setCurrentState(State value);

protected:
    void initialize() override;

    /** On phones a still finger presses the row only after so many seconds: it may be about to scroll. */
    double accumulatedTimeTouch = 0.3;

private:
    void touched(Event& event);
    void checkHold();
    void drop();
    bool isUnderFinger() const;

    State state = State::up;
    Press press;
    Point began;
    double beganMillis = 0;
    Running holdCheck;
};
