#pragma once
#include "facades/Vocabulary.h"

/** The small badge under a meld. It shows the points that our side gets for this meld. */
class MeldOverlay : public Control {
public:
    /** Design units. */
    static constexpr Size size{54, 26};

    MeldOverlay();
    void setPoint(int points);
    /** Shows a new badge at this place. An older badge moves there together with its meld. */
    void rest(Point home, double seconds);

protected:
    void initialize() override;

private:
    Ref<Label> label;
    int pointCache = 0;
    std::optional<Point> place;
};
