#pragma once
#include "facades/Vocabulary.h"

/**
 * The light along the edge of a badge. It disappears clockwise, beginning at the top, while the time of a
 * move runs out. A spark marks the point where the remaining light begins.
 */
class TurnGlow : public Container {
public:
    /** The badge is upright if its picture is taller than it is wide. */
    explicit TurnGlow(const engine::TextureRef& picture);
    void fit(Size size);
    /** `share` is the elapsed part of the time: at 0 the whole light is visible, at 1 nothing of it. */
    void setElapsed(double share);

private:
    void centreOnLine(Image& image, double share) const;
    Point placeOnLine(double share) const;

    Ref<Container> lit;
    Ref<Image> light, spark;
    Ref<Canvas> left;
};
