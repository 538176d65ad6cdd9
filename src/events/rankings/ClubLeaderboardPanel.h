#pragma once
#include "events/rankings/RankingTab.h"

class ClubLister;

/** The clubs of the season, the best first. */
class ClubLeaderboardPanel : public RankingTab {
public:
    void refreshData() override;

protected:
    void initialize() override;

private:
    FittedText headerLabel;
    Ref<ClubLister> clubs;
};
