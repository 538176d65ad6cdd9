#pragma once
#include "engine/tree/Press.h"

namespace engine {

/**
 * Chooses a value in steps from the minimum up. Both ends are reached exactly, also when the steps don't fill
 * the range. A press on the track takes the value under it; nothing scrolls while the finger is down.
 */
class Slider : public Control {
public:
    struct Range {
        double minimum = 0, maximum = 1, step = 0.1;
    };

    void setRange(const Range& range);
    const Range& range() const { return limits; }
    double value() const { return valueAt(chosen); }
    /** Takes the nearest step; sends `change` when it differs. */
    void setValue(double value) { setPosition(positionOf(value)); }
    /** The value as whole steps from the minimum. */
    int position() const { return chosen; }
    void setPosition(int position);
    int greatestPosition() const { return steps; }

    void setTrack(const Ref<Node>& picture);
    void setThumb(const Ref<Node>& picture);
    /** Room at each end of the track that the thumb leaves free. */
    void setInset(double pixels);
    double thumbX() const;

    Node* hitTest(Point local) override;

protected:
    void initialize() override;
    void draw() override;

private:
    void onTouch(Event& event);
    double valueAt(int position) const;
    int positionOf(double value) const;
    double thumbWay() const;

    Range limits;
    int steps = 10, chosen = 0;
    Ref<Node> track, thumb;
    double inset = 0, grip = 0;
    Press press;
};

}  // namespace engine
