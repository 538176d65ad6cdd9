#pragma once
#include "events/EventPanel.h"

/** Explains how players rise and fall in the league. */
class LeagueRulesTab : public PanelLayer {
protected:
    void initialize() override;

private:
    void addZone(double top, const engine::TextureRef& strip, Color color, const char* key);
};
