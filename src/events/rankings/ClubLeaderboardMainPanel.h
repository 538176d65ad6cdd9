#pragma once
#include <vector>

#include "events/EventPanel.h"

class MButton;
class RankingTab;

/** All rankings in one panel of tabs. Where there are no clubs it shows the richest players alone. */
class ClubLeaderboardMainPanel : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    enum class Tab { clubs, seasonPoints, seasonGames, gold, champions };

    /** Opens with the richest players, else with the clubs. */
    explicit ClubLeaderboardMainPanel(bool showGoldRankPanel);

    /** As its button does. */
    void makePanelVisible(Tab tab);
    /** There is news for that tab; one that isn't shown takes it when it is chosen. */
    void refresh(Tab tab);

protected:
    void initialize() override;

private:
    struct Page {
        Tab tab;
        Ref<RankingTab> content;
        Ref<MButton> button;
        Ref<Image> icon;
    };

    void addPages();
    void addButton(Page& page, const engine::TextureRef& icon, const char* key);
    static void dress(const Page& page, bool isChosen);
    const Page* find(Tab tab) const;

    const bool showGoldRankPanel;
    /** Without tabs. */
    const bool isGoldOnly;
    std::vector<Page> pages;
};
