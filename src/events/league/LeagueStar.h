#pragma once
#include "facades/Vocabulary.h"

/** A league's star before two bundles of rays that turn against each other. */
class LeagueStar : public Control {
public:
    /** Design units: it stands round that point, and the rays are its whole size. */
    LeagueStar(Point middle, double raysSide, double starSide);

    void show(int level);

protected:
    void initialize() override;

private:
    Ref<Image> addRays(const engine::TextureRef& slot, double turn);

    const double starSide;
    Ref<Image> star;
};
