#pragma once
#include "ui/screens/MainScreen.h"

class SidePage;
class UstPanelMenuS;

/**
 * The side panel with the options and the social pages. It shows one page at a time. This class manages the
 * pages. The subclasses LandscapeSidePanel and PistiSidePanel draw everything around the page.
 *
 * To add a page, write a SidePage and add it to the enum Page and to the list in UstPanelS.cpp. Then add a
 * row for it in PistiMenu.cpp and a tab in SidePanelTabs.cpp.
 */
class UstPanelS : public MainScreen {
public:
    enum class Page { menu, friends, friendRequests, blockedPlayers, store, soundOptions, accountOptions };

    UstPanelS();

    /** Shows the panel in front of everything else, with the page that was chosen last. */
    void openPanel();
    void closePanel();
    void visibilityTogglePanel();
    void makeWay() override;

    /** Opens the panel with the page of friend requests. The icon in the top bar calls this, for example. */
    void openFriendRequests();

    /** Chooses a page, but doesn't open the panel. openPanel() does that. */
    void showPage(Page page);
    /** Chooses a page and highlights its tab, if the panel has tabs. */
    virtual void choosePage(Page page) { showPage(page); }
    /** Whether the panel has this page. Buttons and tabs for a missing page are hidden. */
    static bool hasPage(Page page);

    Ref<UstPanelMenuS> getMenuPanel() const { return menu; }
    // Each of these functions returns its page while the page is chosen, and otherwise null.
    Ref<SidePage> getMagazaPanel() const { return pageIfChosen(Page::store); }
    Ref<SidePage> getSoundOptionsPanel() const { return pageIfChosen(Page::soundOptions); }
    Ref<SidePage> getOptionsPanel() const { return pageIfChosen(Page::accountOptions); }

    /** Updates the menu and the tabs after the connection, the login or the
     * server's settings have changed. */
    virtual void updateStateDependentButtons();
    static bool isSignedIn();

    /** The place and size of a page within the panel, in design units. */
    static inline double panelX = 0, panelY = 0, panelWidth = 0, panelHeight = 0;

protected:
    /** Adds the menu and places the whole panel. Subclasses call this after they have
     * added the panel's background. */
    void addMenu(const Ref<UstPanelMenuS>& page);
    /** Fits the panel to the size of the window, and sets the place and size of the pages. */
    virtual void place() = 0;

private:
    void resizeNow();
    void raiseWhenPressed(Event& touch);
    Ref<SidePage> pageIfChosen(Page page) const;

    Ref<UstPanelMenuS> menu;
    /** The chosen page, or null while the menu is shown. */
    Ref<SidePage> otherPage;
    Page chosenPage = Page::menu;
};
