#pragma once
#include "facades/Vocabulary.h"

/** A sign and a number or word in a dark box: the stake, the pot, the kind of game. */
class ValueBox : public Container {
public:
    /** Design units, within the box. */
    struct Places {
        Rectangle sign;
        Point ground;
        Point text;
    };

    ValueBox(const engine::TextureRef& sign, const Places& places);
    void setText(const std::string& text);

private:
    Ref<Label> label;
};
