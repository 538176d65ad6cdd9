#pragma once
#include <array>

#include "events/rankings/RankingTab.h"
#include "model/ClubData.h"

class ClubLister;

/** Who won the past seasons, in three pages: clubs, players by points, players by games. */
class ClubLeaderboardChampionsPanel : public RankingTab {
public:
    void refreshData() override;
    void request() override;

protected:
    void initialize() override;

private:
    static constexpr int pageCount = 3;

    void addPageButton(const char* sign, double left, int step);
    void makePanelVisible(int page);

    int visiblePanelNumber = 0;
    FittedText headerLabel;
    Ref<Image> filledDot;
    Ref<ClubLister> clubs;
    /** By points, by games. */
    std::array<Ref<List>, 2> players;
    /** What each page last showed. */
    std::array<Received<ClubSeasonEndData>, pageCount> lastUsed;
};
