#pragma once
#include "events/EventPanel.h"

class LoadingIcon;

/** What our last games won for the league. */
class LeagueWinningsTab : public PanelLayer {
public:
    void refreshData();

protected:
    void initialize() override;

private:
    Ref<LoadingIcon> loadingicon;
    Ref<List> games;
};
