#pragma once
#include "events/EventPanel.h"

/** The base class of the tabs in the panel with the rankings. */
class RankingTab : public PanelLayer {
public:
    /** Shows the data that the client has. Nothing changes if the server hasn't sent any yet. */
    virtual void refreshData() = 0;
    /** Asks the server for new data. This happens each time the player chooses the tab. */
    virtual void request() {}

protected:
    /** Adds a heading, and a line that separates it from the rows. */
    FittedText addHeader();
    static std::string seasonEnd();
    Ref<List> addList(const Rectangle& place, double spaceAbove, List::RowFactory makeRow);
};
