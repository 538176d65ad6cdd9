#pragma once
#include "events/EventPanel.h"

/** One tab of the rankings panel, with the panel's own places. */
class RankingTab : public Control {
public:
    /** Shows what we have; nothing changes while that is nothing. */
    virtual void refreshData() = 0;
    /** Asks the server for newer data, each time the tab is chosen. */
    virtual void request() {}

    /** Beside its parts touches reach the panel. */
    Node* hitTest(Point local) override { return Container::hitTest(local); }

protected:
    /** The line about the season's end, and what parts it from the rows. */
    FittedText addHeader();
    static std::string seasonEnd();
    Ref<List> addList(const Rectangle& place, double spaceAbove, List::RowFactory makeRow);
};
