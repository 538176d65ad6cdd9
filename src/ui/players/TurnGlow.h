#pragma once
#include "facades/Vocabulary.h"

/** The light around a badge. It goes out clockwise from the top as the time of a move runs. */
class TurnGlow : public Container {
public:
    explicit TurnGlow(const engine::TextureRef& picture);
    void fit(Size size);
    /** From 0, all of it, to 1, none. */
    void setElapsed(double share);

private:
    Ref<Image> light;
    Ref<Canvas> left;
};
