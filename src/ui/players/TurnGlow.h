#pragma once
#include "facades/Vocabulary.h"

/** The light along a badge's edge. It goes out clockwise from the top as the time of a move runs, and a spark
    runs where it ends. */
class TurnGlow : public Container {
public:
    /** The form of the badge is told by the picture's own shape. */
    explicit TurnGlow(const engine::TextureRef& picture);
    void fit(Size size);
    /** From 0, all of it, to 1, none. */
    void setElapsed(double share);

private:
    void centreOnLine(Image& image, double share) const;
    Point placeOnLine(double share) const;

    Ref<Container> lit;
    Ref<Image> light, spark;
    Ref<Canvas> left;
};
