#pragma once
#include "events/league/LeagueWindow.h"
#include "ui/GoldAmount.h"

class LeagueStar;
class LoadingIcon;

/** The week's league: everybody of our table, and how long the week still lasts. */
class LeaguePanel : public LeagueWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    void refresh_view();
    /** The information panel, which hides it, has been closed. */
    void showInfoButton();

protected:
    void initialize() override;
    void onDispose() override;

private:
    void addOurLeague();
    void addTime();
    void addInstantRise();
    void addTable();
    void refreshTimeLayer();
    void fillLists();

    Ref<LoadingIcon> loadingicon;
    Ref<Container> ourLeague, timeLayer, instantLayer, headerLayer;
    Ref<LeagueStar> star;
    FittedText levelLabel, timeLabel;
    GoldAmount instantAmount;
    Ref<List> playersList, playersListAlone;
    Ref<MButton> infoButton;
};
