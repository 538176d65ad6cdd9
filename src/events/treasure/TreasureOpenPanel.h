#pragma once
#include "events/RewardPanel.h"

/** A chest shakes, opens and shows the gold that was in it. */
class TreasureOpenPanel : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    TreasureOpenPanel(int chestIndex, double goldAmount) : chestIndex(chestIndex), goldAmount(goldAmount) {}

protected:
    void initialize() override;

private:
    void animate();
    void reveal();
    void shake();
    void pulse();

    const int chestIndex;
    const double goldAmount;

    Ref<Image> shutChest, goldPile;
    /** The chest's `y` before the animation. It is measured at the middle of the picture, because the picture
     * is rotated around its middle. */
    double chestTop = 0;
    double chestHeight = 0;
    /** Everything that becomes visible when the chest opens. */
    std::vector<Ref<Node>> prize;
    int step = 0;
    double pulseFactor = 1;
    bool isGrowing = true;
};
