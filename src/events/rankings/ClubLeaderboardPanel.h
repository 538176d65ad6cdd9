#pragma once
#include "events/rankings/RankingTab.h"

class ClubLister;

/** The ranking of the clubs in this season. */
class ClubLeaderboardPanel : public RankingTab {
public:
    void refreshData() override;

protected:
    void initialize() override;

private:
    FittedText headerLabel;
    Ref<ClubLister> clubs;
};
