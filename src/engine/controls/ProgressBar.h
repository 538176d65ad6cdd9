#pragma once
#include "engine/tree/Control.h"

namespace engine {

/** Shows how far something has come. The fill is cut at the value, never squeezed. */
class ProgressBar : public Control {
public:
    ProgressBar();

    /** Both take the bar's size. */
    void setBackground(const Ref<Node>& picture);
    void setFill(const Ref<Node>& picture);
    void setRange(double minimum, double maximum);
    /** Kept within the range; what is no number counts as the minimum. */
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
