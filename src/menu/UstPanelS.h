#pragma once
#include "ui/screens/MainScreen.h"

class SidePage;
class UstBilgiEkraniS;
class UstPanelMenuS;
class UstPanelMenuS2;

/**
 * The side panel with the options and the social pages, one page at a time. The landscape screens show it
 * over the whole stage, with tabs; in Pişti it is a column at the left edge, whose menu page leads to the
 * others.
 *
 * A new page is a SidePage and one row of the list in UstPanelS.cpp; its menu entry and its tab come with it.
 */
class UstPanelS : public MainScreen {
public:
    enum class Page { menu, friends, friendRequests, blockedPlayers, store, soundOptions, accountOptions };

    explicit UstPanelS(const Ref<UstBilgiEkraniS>& topBar);

    /** Shows the panel as it was left, in front. */
    void openPanel();
    void closePanel();
    void visibilityTogglePanel();
    void makeWay() override;

    /** For the friend-request icon of the top bar. */
    void openFriendRequests();

    // Each changes the page only; callers who want it seen open the panel, too. In the landscape screens the
    // operations of horizontalMenu choose tab and page together.
    void openMenuPanel() { showPage(Page::menu); }
    void openArkadasPanel() { showPage(Page::friends); }
    void openArkadaslikIstekleriPanel() { showPage(Page::friendRequests); }
    void openEngellenenlerPanel() { showPage(Page::blockedPlayers); }
    void openStorePanel() { showPage(Page::store); }
    void openSoundOptionsPanel() { showPage(Page::soundOptions); }
    void openOptionsPanel() { showPage(Page::accountOptions); }
    /** The page that is chosen already stays as it is. */
    void showPage(Page page);
    /** Whether there is such a page: what leads to another one isn't offered. */
    static bool hasPage(Page page);

    Ref<UstPanelMenuS> getMenuPanel() const { return menu; }
    // These pages while they are chosen, else nothing.
    Ref<SidePage> getMagazaPanel() const { return pageIfChosen(Page::store); }
    Ref<SidePage> getSoundOptionsPanel() const { return pageIfChosen(Page::soundOptions); }
    Ref<SidePage> getOptionsPanel() const { return pageIfChosen(Page::accountOptions); }

    /** The connection, the login or what the server offers has changed. */
    void updateStateDependentButtons();
    void menuEkraniCardButtonUpdate();
    static bool isSignedIn();

    /** The tabs; none in Pişti. */
    Ref<UstPanelMenuS2> horizontalMenu;

    /** Width of a page, in design units. */
    static inline double panelWidth = 300;
    /** Where a page begins in the panel. */
    static inline double panelX = 0, panelY = 0;
    /** Height of a page. */
    static double getPanelHeight(double stageHeight);

protected:
    void initialize() override;

private:
    void addLandscapeGround();
    void addColumnGround();
    void addShortcut();
    void resizeNow();
    void layoutLandscape();
    void layoutColumn();
    void raiseWhenPressed(Event& touch);
    Ref<SidePage> pageIfChosen(Page page) const;

    Ref<UstBilgiEkraniS> topBar;
    Ref<Node> background, border, closeButton, frame;
    Ref<UstPanelMenuS> menu;
    /** Every other page than the menu lives while it is chosen. */
    Ref<SidePage> otherPage;
    Page chosenPage = Page::menu;
};
