#pragma once
#include <vector>

#include "facades/Vocabulary.h"

/** The green light behind our badge and our hand shows that it is our turn. Nothing else uses this light. */
class TurnHalo : public Container {
public:
    TurnHalo();
    /** Places the light around this shape, which covers the middle of the light. */
    void surround(const Rectangle& shape);

private:
    /** Rings of light, one inside the other. Together they look like one light that fades outwards. */
    std::vector<Ref<Image>> rings;
};
