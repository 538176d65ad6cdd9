#pragma once
#include "facades/Vocabulary.h"

/** A dark box with a sign and a number or word. It shows, for example, the stake or the pot. */
class ValueBox : public Container {
public:
    /** Places within the box, in design units. */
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
