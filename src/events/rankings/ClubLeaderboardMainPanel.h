#pragma once
#include <vector>

#include "events/EventPanel.h"

class MButton;
class RankingTab;

/** All rankings in one panel with tabs. In editions without clubs, it shows only the richest players. */
class ClubLeaderboardMainPanel : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    enum class Tab { clubs, seasonPoints, seasonGames, gold, champions };

    /** The panel opens with the richest players if `showGoldRankPanel` is true, otherwise with the clubs. */
    explicit ClubLeaderboardMainPanel(bool showGoldRankPanel);

    /** Shows a tab, as if the player had tapped its button. */
    void makePanelVisible(Tab tab);
    /** Updates a visible tab with the newest data. A hidden tab is updated when the player chooses it. */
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
    /** Whether the panel shows only the richest players, without tabs. */
    const bool isGoldOnly;
    std::vector<Page> pages;
};
