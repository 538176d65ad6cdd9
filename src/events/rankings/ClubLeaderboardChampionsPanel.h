#pragma once
#include <array>

#include "events/rankings/RankingTab.h"
#include "model/ClubData.h"

class ClubLister;

/** The winners of past seasons on three pages: clubs, players by points, and players by games. */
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
    /** The lists of players: the first is sorted by points, the second by games. */
    std::array<Ref<List>, 2> players;
    /** The data that each page shows. A page is filled again only if the server has sent new data. */
    std::array<Received<ClubSeasonEndData>, pageCount> lastUsed;
};
