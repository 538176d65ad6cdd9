#pragma once
#include "events/league/LeagueWindow.h"
#include "ui/GoldAmount.h"

class LeagueStar;
class LoadingIcon;

/** The table of the weekly league with all of its players, and the time until the week ends. */
class LeaguePanel : public LeagueWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    void refresh_view();
    /** Shows the information button again after the information panel has been closed. */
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
