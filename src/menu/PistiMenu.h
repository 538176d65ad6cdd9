#pragma once
#include "menu/UstPanelMenuS.h"
#include "menu/UstPanelS.h"

class MButtonIcon;

/** The first page of Pişti's side panel. Its rows have icons. They open the other pages, or do something that
 * needs no page, such as signing out. */
class PistiMenu : public UstPanelMenuS {
public:
    using UstPanelMenuS::UstPanelMenuS;
    /** Shows the chosen card design in the menu row that changes it. */
    void refreshStates() override { updateCardButton(); }

    /** The height of a menu row. */
    static double getIconButtonHeight();
    // The following functions return new menu rows that have an icon but no text yet. Each page that is
    // opened from the menu shows two of these rows at its top: the back button and the page's title.
    static Ref<MButtonIcon> getMenuButton(const Ref<Node>& icon, double iconHeightFactor = 1);
    static Ref<MButtonIcon> getBackButton();
    static Ref<MButtonIcon> getFriendsButton();
    static Ref<MButtonIcon> getRequestsButton();
    static Ref<MButtonIcon> getBlockedPlayersButton();
    static Ref<MButtonIcon> getStoreButton();
    static Ref<MButtonIcon> getSoundOptionsButton();
    static Ref<MButtonIcon> getOptionsButton();

private:
    using Page = UstPanelS::Page;

    void addRows() override;
    void offerButton(const Ref<MButtonIcon>& button, const char* text, Condition isOffered, Action action);
    void offerPage(const Ref<MButtonIcon>& button, const char* text, Page page);
    void offerCardType();
    void offerLanguage();
    void openStore();
    void updateCardButton();

    Ref<MButtonIcon> iconButtonCards;
    Ref<Image> cardsIcon;
};
