#pragma once
#include "engine/tree/Control.h"

namespace engine {

/** Shows how much of a task is done. The fill picture is cut off at the value, not squeezed. */
class ProgressBar : public Control {
public:
    ProgressBar();

    /** Sets the background picture. It is stretched to the bar's size, like the picture for `setFill`. */
    void setBackground(const Ref<Node>& picture);
    void setFill(const Ref<Node>& picture);
    void setRange(double minimum, double maximum);
    /** The value is limited to the range. NaN is replaced by the minimum. */
    void setValue(double value);
    double value() const { return current; }

protected:
    void draw() override;

private:
    Ref<Node> backgroundPicture, fillPicture;
    Ref<Container> filled;
    double lowest = 0, highest = 1, current = 0;
};

}  // namespace engine
