#pragma once
#include <array>

#include "events/EventPanel.h"

class LoadingIcon;

/** What the league is about: its levels, its rules, and what our last games won. A tab is built when it is
 * chosen for the first time. */
class LeagueInformationPanel : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    LeagueInformationPanel();

    /** Our last games have come. */
    void renderWinningsData();

protected:
    void initialize() override;

private:
    enum Tab { leagues, rules, winnings };
    struct Page {
        Ref<MButton> button;
        Ref<Container> layer;
    };

    void addTab(Tab tab, const char* key);
    void choose(Tab tab);
    void buildLeagues(Container& layer);
    void buildRules(Container& layer);
    void buildWinnings(Container& layer);
    static void addLeague(Container& layer, int level);

    std::array<Page, 3> pages;
    Ref<Image> chosenMark;
    Ref<List> winningsList;
    Ref<LoadingIcon> loadingicon;
};
