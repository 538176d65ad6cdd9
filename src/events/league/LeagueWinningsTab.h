#pragma once
#include "events/EventPanel.h"

class LoadingIcon;

/** The tab with the winnings of our last games in the league. */
class LeagueWinningsTab : public PanelLayer {
public:
    void refreshData();

protected:
    void initialize() override;

private:
    Ref<LoadingIcon> loadingicon;
    Ref<List> games;
};
