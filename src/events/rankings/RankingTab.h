#pragma once
#include "events/EventPanel.h"

/** One tab of the rankings panel. */
class RankingTab : public PanelLayer {
public:
    /** Shows what we have; nothing changes while that is nothing. */
    virtual void refreshData() = 0;
    /** Asks the server for newer data, each time the tab is chosen. */
    virtual void request() {}

protected:
    /** The line about the season's end, and what parts it from the rows. */
    FittedText addHeader();
    static std::string seasonEnd();
    Ref<List> addList(const Rectangle& place, double spaceAbove, List::RowFactory makeRow);
};
