#pragma once
#include "facades/Vocabulary.h"

/** A number beside a badge: what the seat opened with, or its penalty. */
class RoundScoreArea : public Control {
public:
    static constexpr double side = 47;

    explicit RoundScoreArea(bool isPenaltyArea = false);
    void updateText(const std::string& text);

private:
    Ref<Label> label;
};
