#pragma once
#include "events/EventPanel.h"

/** How one rises and falls in the league. */
class LeagueRulesTab : public PanelLayer {
protected:
    void initialize() override;

private:
    void addZone(double top, const engine::TextureRef& strip, Color color, const char* key);
};
