/*
 * Holds the rankings as pages, of which one is visible at a time. initialize() creates all pages
 * hidden and then chooses the first one to show. makePanelVisible() fills the chosen page with the
 * data at hand and then asks the server for newer data. refresh() passes new data on only to a
 * visible page, since a hidden one is refreshed when it is chosen.
 */
#include "events/rankings/ClubLeaderboardMainPanel.h"

#include "events/rankings/ClubLeaderboardChampionsPanel.h"
#include "events/rankings/ClubLeaderboardGoldPanel.h"
#include "events/rankings/ClubLeaderboardPanel.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"

namespace {

// Places and sizes are in design units. `dimming` is the opacity of the dark layer behind the panel.
constexpr double dimming = 0.85;
// Both backgrounds are centred at x = 640.
constexpr Rectangle groundPlace{20, 62, 1240, 648}, goldGroundPlace{160, 42, 960, 668};
constexpr Point closePlace{1206, 44}, goldClosePlace{1062, 46};

// Five usual tabs end at 58 + 5 * 220 + 4 * 4 = 1174. Gin has one tab less, so its four can be
// wider and end at 58 + 4 * 260 + 3 * 4 = 1110.
constexpr double firstTab = 58, tabGap = 4, tabHeight = 65, usualTab = 220, wideTab = 260;
/** The upper edge of the tabs' buttons. The chosen button is in front of the panel, the others behind it. */
constexpr double chosenTop = 12, restingTop = 16;
constexpr Rectangle iconPlace{9, 5, 50, 50};
constexpr double labelOffset = 26, restingIcon = 0.7;
constexpr int labelSize = 13;

}  // namespace

// If the gold ranking is wanted but isn't set to be separate, the panel has all its tabs and
// merely opens at the one for gold.
ClubLeaderboardMainPanel::ClubLeaderboardMainPanel(bool showGoldRankPanel)
    : EventPanel(dimming),
      showGoldRankPanel(showGoldRankPanel),
      isGoldOnly(showGoldRankPanel && C::leaderboardPanelSeperateFromLeague) {}

void ClubLeaderboardMainPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::EndingBkg, isGoldOnly ? goldGroundPlace : groundPlace);
    addPages();
    const auto close = [] { screens().removeClubLeaderboardMainPanel(); };
    if (isGoldOnly)
        addCloseButton(goldClosePlace, close);
    else
        addCloseButton(closePlace, close);
    makePanelVisible(showGoldRankPanel ? Tab::gold : Tab::clubs);
}

void ClubLeaderboardMainPanel::addPages() {
    struct Kind {
        Tab tab;
        const engine::TextureRef& icon;
        const char* key;
    };
    // The order of these entries is the order of the tabs from left to right.
    const Kind kinds[] = {{Tab::clubs, Assets::medalicon, "LeagueClub"},
                          {Tab::seasonPoints, Assets::iconstar, "LeaguePlayer"},
                          {Tab::seasonGames, Assets::iconrise, "GameAmount"},
                          {Tab::gold, Assets::iconchevron, "GoldCollectors"},
                          {Tab::champions, Assets::iconmedalred, "Champions"}};
    using Players = ClubLeaderboardGoldPanel;
    // A tab without a case of its own gets the ranking by season points, so a new kind of tab
    // needs a case here.
    const auto contentOf = [](Tab tab) -> Ref<RankingTab> {
        if (tab == Tab::clubs) return make<ClubLeaderboardPanel>();
        if (tab == Tab::champions) return make<ClubLeaderboardChampionsPanel>();
        if (tab == Tab::gold) return make<Players>(Players::Mode::gold);
        return make<Players>(tab == Tab::seasonGames ? Players::Mode::seasonGames
                                                     : Players::Mode::seasonPoints);
    };
    for (const auto& [tab, icon, key] : kinds) {
        // Gin has no such page, so find() returns null for this tab and refresh() does nothing.
        if (tab == Tab::seasonGames && Start::isGin) continue;
        Page page{.tab = tab, .content = contentOf(tab)};
        page.content->resizeTo({ownWidth(), ownHeight()});
        page.content->setVisible(false);
        add(page.content);
        // Has to run before the page is stored: it fills in the button and the icon, which are
        // then copied with the page, and it takes the number of stored pages as the position of
        // the button.
        if (!isGoldOnly) addButton(page, icon, key);
        pages.push_back(page);
    }
}

void ClubLeaderboardMainPanel::addButton(Page& page, const engine::TextureRef& icon, const char* key) {
    const double width = Start::isGin ? wideTab : usualTab;
    page.button = make<MButton>(width, tabHeight);
    page.button->setLabelFontSize(labelSize);
    page.button->setLabelHorizontalCenter(labelOffset);
    page.button->setText(Storage::getValue(key));
    // With two pages stored and the usual width, the third button starts at 58 + 2 * 224 = 506.
    add(page.button)->setX(firstTab + double(pages.size()) * (width + tabGap));
    page.button->setHighlightedBackground(make<Image>(getTex(Assets::clubButtonSelected)));
    page.icon = addPicture(*page.button, icon, iconPlace);
    // Lets taps on the icon reach the button.
    page.icon->setTouchable(false);
    // Captures the tab and not the page, which is a local variable of addPages(). The page is
    // stored right after this, so find() has a result at the time of a tap.
    page.button->on(Event::triggered, this, [this, tab = page.tab] {
        const bool isShown = find(tab)->content->isVisible();
        // A tap on the visible tab loads its ranking again, except for the clubs, whose page stays
        // as it is.
        if (tab != Tab::clubs || !isShown) makePanelVisible(tab);
    });
}

void ClubLeaderboardMainPanel::makePanelVisible(Tab tab) {
    for (const Page& page : pages) {
        const bool isChosen = page.tab == tab;
        page.content->setVisible(isChosen);
        // Without tabs there are no buttons, and only the contents are switched.
        if (page.button) {
            dress(page, isChosen);
            // The button of the chosen tab is drawn in front of the panel's background, the others behind it.
            // Index 0 is the layer that dims the screen.
            addAt(page.button, isChosen ? childCount() - 1 : 1);
        }
        if (!isChosen) continue;
        // The known data is shown first, so the page needn't stay empty until the answer arrives.
        page.content->refreshData();
        page.content->request();
    }
}

void ClubLeaderboardMainPanel::dress(const Page& page, bool isChosen) {
    page.button->setBackground(
        make<Image>(getTex(isChosen ? Assets::clubButtonSelected : Assets::clubButtonNotSelected)));
    page.button->setY(isChosen ? chosenTop : restingTop);
    page.icon->setAlpha(isChosen ? 1 : restingIcon);
    page.button->setLabelColor(isChosen ? engine::white : paleText);
}

// The pointer leads into the vector of pages, so it is valid only as long as no page is added.
// Pages are added just in addPages().
const ClubLeaderboardMainPanel::Page* ClubLeaderboardMainPanel::find(Tab tab) const {
    const auto page = std::ranges::find(pages, tab, &Page::tab);
    return page == pages.end() ? nullptr : &*page;
}

void ClubLeaderboardMainPanel::refresh(Tab tab) {
    const Page* page = find(tab);
    if (page && page->content->isVisible()) page->content->refreshData();
}
