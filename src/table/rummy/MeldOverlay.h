#pragma once
#include "facades/Vocabulary.h"

/** The small badge under a meld: what our side gets for it. */
class MeldOverlay : public Control {
public:
    /** Design units. */
    static constexpr Size size{54, 26};

    MeldOverlay();
    void setPoint(int points);
    /** Appears there, or moves there with its meld. */
    void rest(Point home, double seconds);

protected:
    void initialize() override;

private:
    Ref<Label> label;
    int pointCache = 0;
    std::optional<Point> place;
};
