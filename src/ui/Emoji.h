#pragma once
#include "facades/Vocabulary.h"

/** An emoji in the middle of a square. The emoji is as wide as the square. */
class Emoji : public Control {
public:
    /** The first chat code that means an emoji. Lower codes mean texts. */
    static constexpr int startIndex = 60;

    Emoji(int id, double desiredWidth) : id(id), desiredWidth(desiredWidth) {}

    /** The height that follows from the width and the proportions of the picture. */
    double calculatedHeight = 0;

protected:
    void initialize() override;

private:
    int id;
    double desiredWidth;
};
