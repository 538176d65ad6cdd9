#pragma once
#include "events/RewardPanel.h"

/** Congratulates the player on a new level, and shows the gold for it. */
class LevelUpPanelS : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return waits; }
    void makeWay() override;

    LevelUpPanelS(std::string targetLevelText, std::string rewardGoldAmount)
        : targetLevelText(std::move(targetLevelText)), rewardGoldAmount(std::move(rewardGoldAmount)) {}

protected:
    void initialize() override;

private:
    void animate();

    const std::string targetLevelText, rewardGoldAmount;
    Ref<Image> ring, largeRay, smallRay, goldPile;
    std::size_t frame = 0;
    double pulseFactor = 1;
    bool isGrowing = true;
};
