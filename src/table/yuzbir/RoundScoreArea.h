#pragma once
#include "facades/Vocabulary.h"

/**
 * A number beside a player's badge: the points or pairs with which the player has opened, or their penalty.
 */
class RoundScoreArea : public Control {
public:
    static constexpr double side = 47;

    explicit RoundScoreArea(bool isPenaltyArea = false);
    void updateText(const std::string& text);

private:
    Ref<Label> label;
};
