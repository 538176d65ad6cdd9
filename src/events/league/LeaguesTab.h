#pragma once
#include "events/EventPanel.h"

/** Shows all leagues with the reward for their first place, and marks our own league. */
class LeaguesTab : public PanelLayer {
protected:
    void initialize() override;

private:
    void addLeague(int level);
    static void addOurRank(Container& league, Color color);
};
