#pragma once
#include "facades/Vocabulary.h"

/** One emoji, as wide as asked for, and in the middle of a square of that side. */
class Emoji : public Control {
public:
    /** Chat codes from here on are emojis. */
    static constexpr int startIndex = 60;

    Emoji(int id, double desiredWidth) : id(id), desiredWidth(desiredWidth) {}

    /** As the picture's proportions make it. */
    double calculatedHeight = 0;

protected:
    void initialize() override;

private:
    int id;
    double desiredWidth;
};
