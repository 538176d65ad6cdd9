#pragma once
#include "ui/screens/MainScreen.h"

class SidePage;
class UstPanelMenuS;

/**
 * The side panel with the options and the social pages, one page at a time. This class knows the pages;
 * LandscapeSidePanel and PistiSidePanel are its two looks, and build what lies around a page.
 *
 * A new page is a SidePage and one row of the list in UstPanelS.cpp; its menu entry and its tab come with it.
 */
class UstPanelS : public MainScreen {
public:
    enum class Page { menu, friends, friendRequests, blockedPlayers, store, soundOptions, accountOptions };

    UstPanelS();

    /** Shows the panel as it was left, in front. */
    void openPanel();
    void closePanel();
    void visibilityTogglePanel();
    void makeWay() override;

    /** For the friend-request icon of the top bar. */
    void openFriendRequests();

    /** Changes the page only; callers who want it seen open the panel, too. */
    void showPage(Page page);
    /** The same, and where there are tabs, the page's own lights up. */
    virtual void choosePage(Page page) { showPage(page); }
    /** Whether there is such a page: what leads to another one isn't offered. */
    static bool hasPage(Page page);

    Ref<UstPanelMenuS> getMenuPanel() const { return menu; }
    // These pages while they are chosen, else nothing.
    Ref<SidePage> getMagazaPanel() const { return pageIfChosen(Page::store); }
    Ref<SidePage> getSoundOptionsPanel() const { return pageIfChosen(Page::soundOptions); }
    Ref<SidePage> getOptionsPanel() const { return pageIfChosen(Page::accountOptions); }

    /** The connection, the login or what the server offers has changed. */
    virtual void updateStateDependentButtons();
    static bool isSignedIn();

    /** Where a page lies in the panel, in design units. */
    static inline double panelX = 0, panelY = 0, panelWidth = 0, panelHeight = 0;

protected:
    /** Once what lies around it is there. */
    void addMenu(const Ref<UstPanelMenuS>& page);
    /** Takes the window as it is now, and says where a page lies. */
    virtual void place() = 0;

private:
    void resizeNow();
    void raiseWhenPressed(Event& touch);
    Ref<SidePage> pageIfChosen(Page page) const;

    Ref<UstPanelMenuS> menu;
    /** Every other page than the menu lives while it is chosen. */
    Ref<SidePage> otherPage;
    Page chosenPage = Page::menu;
};
