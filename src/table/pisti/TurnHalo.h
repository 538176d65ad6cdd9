#pragma once
#include <vector>

#include "facades/Vocabulary.h"

/** The lime light behind our badge and our hand: our turn, and nothing else. */
class TurnHalo : public Container {
public:
    TurnHalo();
    /** Places itself around a shape, which covers its middle. */
    void surround(const Rectangle& shape);

private:
    /** One inside the other: together they fade outwards. */
    std::vector<Ref<Image>> rings;
};
