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
    double chestTop = 0;  // of its middle, before it sinks
    double chestHeight = 0;
    /** What the open chest shows. */
    std::vector<Ref<Node>> prize;
    int step = 0;
    double pulseFactor = 1;
    bool isGrowing = true;
};
