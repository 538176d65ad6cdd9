#pragma once
#include "engine/tree/Press.h"

namespace engine {

/**
 * Lets the player choose a value in steps, beginning at the minimum. The maximum can always be chosen, so the
 * last step may be shorter than the others. A press on the track chooses the value at this place. Nothing
 * scrolls while the finger is down.
 */
class Slider : public Control {
public:
    struct Range {
        double minimum = 0, maximum = 1, step = 0.1;
    };

    void setRange(const Range& range);
    const Range& range() const { return limits; }
    double value() const { return valueAt(chosen); }
    /** Chooses the step that is nearest to the value. Sends `change` if it is another step than before. */
    void setValue(double value) { setPosition(positionOf(value)); }
    /** The number of steps from the minimum to the value. */
    int position() const { return chosen; }
    void setPosition(int position);
    int greatestPosition() const { return steps; }

    void setTrack(const Ref<Node>& picture);
    void setThumb(const Ref<Node>& picture);
    /** Sets the space at each end of the track that the thumb doesn't reach. */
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
