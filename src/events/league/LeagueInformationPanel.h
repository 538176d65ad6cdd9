#pragma once
#include <array>

#include "events/league/LeagueWindow.h"

/** Explains the league in three tabs. The content of a tab is created when the player opens the tab for the
 * first time. */
class LeagueInformationPanel : public LeagueWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    /** Shows the winnings of our last games after the server has sent them. */
    void renderWinningsData();

protected:
    void initialize() override;

private:
    enum Tab { leagues, rules, winnings };
    struct Page {
        Ref<MButton> button;
        Ref<PanelLayer> content;
    };

    void addTab(Tab tab, const char* key);
    void choose(Tab tab);

    std::array<Page, 3> pages;
    Ref<Image> chosenMark;
};
