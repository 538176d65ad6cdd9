#pragma once
#include "events/EventPanel.h"

/** The wide window of the league's table, of its rules and of the week's result. */
class LeagueWindow : public EventPanel {
protected:
    /** Nobody sees it, but it keeps touches from what lies behind. */
    static constexpr double nearlyNoDimming = 0.01;
    explicit LeagueWindow(double dimming = nearlyNoDimming) : EventPanel(dimming) {}

    void initialize() override;
    /** In the upper right corner. */
    void addCross(std::function<void()> close);
};
