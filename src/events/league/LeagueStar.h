#pragma once
#include "facades/Vocabulary.h"

/** The star of a league, in front of two pictures of rays that turn in opposite directions. */
class LeagueStar : public Control {
public:
    /** In design units. `middle` is the middle of the star and of the rays. */
    LeagueStar(Point middle, double raysSide, double starSide);

    void show(int level);

protected:
    void initialize() override;

private:
    Ref<Image> addRays(const engine::TextureRef& slot, double turn);

    const double starSide;
    Ref<Image> star;
};
