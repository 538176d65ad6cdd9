#pragma once
#include "events/EventPanel.h"

/** All leagues with what their first place earns, and where we stand. */
class LeaguesTab : public PanelLayer {
protected:
    void initialize() override;

private:
    void addLeague(int level);
    static void addOurRank(Container& league, Color color);
};
