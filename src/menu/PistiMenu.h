#pragma once
#include "menu/UstPanelMenuS.h"
#include "menu/UstPanelS.h"

class MButtonIcon;

/** Rows with a picture, which lead to the other pages and do all that has no page. */
class PistiMenu : public UstPanelMenuS {
public:
    using UstPanelMenuS::UstPanelMenuS;
    /** The look of the cards was decided. */
    void refreshStates() override { updateCardButton(); }

    // The same rows, without a text, for the heads of Pişti's other pages
    static double getIconButtonHeight();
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
