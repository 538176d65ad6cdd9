#pragma once
#include <array>

#include "events/league/LeagueWindow.h"

/** What the league is about, in three tabs. Each is built when it is chosen for the first time. */
class LeagueInformationPanel : public LeagueWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    /** Our last games have come. */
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
