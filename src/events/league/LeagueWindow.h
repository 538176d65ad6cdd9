#pragma once
#include "events/EventPanel.h"

/** The base class of the league's wide panels: the table, the information, and the result of the week. */
class LeagueWindow : public EventPanel {
protected:
    /** This dimming is too weak to be seen, but it keeps touches away from the screen behind the panel. */
    static constexpr double nearlyNoDimming = 0.01;
    explicit LeagueWindow(double dimming = nearlyNoDimming) : EventPanel(dimming) {}

    void initialize() override;
    /** Adds the close button in the upper right corner. */
    void addCross(std::function<void()> close);
};
