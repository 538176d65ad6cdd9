/*
 * Keeps the menu and makes the other pages when they are chosen. showPage() finds the function for
 * a page in a table, disposes of the previous page, hides or shows the menu and adds the new page.
 * addMenu() has to run before pages are shown or the window is resized, because both use the menu.
 */
#include "menu/UstPanelS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelMenuS.h"
#include "menu/UstPanelSoundOptionsS.h"
#include "menu/account/UstPanelOptionsS.h"
#include "menu/shop/UstPanelMagazaS.h"
#include "settings/PersistentData.h"
#include "social/SocialPages.h"
#include "social/chat/PrivateChatManager.h"

namespace {

using Page = UstPanelS::Page;

// The table below holds plain function pointers, which can't carry captured values. The template
// therefore builds the type of the social page into the function itself.
template <SocialPage type>
Ref<SidePage> newPageOf(UstPanelS& panel) {
    return newSocialPage(panel, type);
}

/** All pages except the menu, each with the function that makes it. */
const struct {
    Page page;
    Ref<SidePage> (*make)(UstPanelS&);
} pages[] = {
    {Page::soundOptions, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelSoundOptionsS>(panel)); }},
    {Page::accountOptions, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelOptionsS>(panel)); }},
    {Page::store, [](UstPanelS& panel) { return Ref<SidePage>(make<UstPanelMagazaS>(panel)); }},
    {Page::friends, &newPageOf<SocialPage::friends>},
    {Page::friendRequests, &newPageOf<SocialPage::requests>},
    {Page::blockedPlayers, &newPageOf<SocialPage::blockedPlayers>},
};

// Gives the end of the table for a page that isn't listed, such as Page::menu. The result may be
// dereferenced only after a check for that.
auto findPage(Page page) {
    return std::ranges::find(pages, page, [](const auto& each) { return each.page; });
}

}  // namespace

UstPanelS::UstPanelS() { on(Event::touched, this, &UstPanelS::raiseWhenPressed); }

void UstPanelS::raiseWhenPressed(Event& touch) {
    screens().makeComponentForemostIfTouchIsInBeganState(touch, this);
}

void UstPanelS::addMenu(const Ref<UstPanelMenuS>& page) {
    stage()->on(Event::resize, this, &UstPanelS::resizeNow);
    // place() sets the shared place and size of the pages, so it comes before the menu is added
    // and laid out. resizeNow() keeps the same order.
    place();
    menu = add(page);
    menu->resizeNow();
}

void UstPanelS::resizeNow() {
    place();
    menu->resizeNow();
    if (otherPage) otherPage->resizeNow();
}

void UstPanelS::openPanel() {
    setVisible(true);
    screens().makeForemostComponent(this);
}
void UstPanelS::closePanel() {
    setVisible(false);
    if (Start::logicClass) Start::logicClass->privateChatManager->sidePanelClosed();
}
void UstPanelS::makeWay() {
    if (isVisible()) closePanel();
}
void UstPanelS::visibilityTogglePanel() {
    if (isVisible())
        closePanel();
    else
        openPanel();
}

void UstPanelS::openFriendRequests() {
    if (!hasPage(Page::friendRequests)) return;
    choosePage(Page::friendRequests);
    openPanel();
}

bool UstPanelS::hasPage(Page page) { return page == Page::menu || findPage(page) != std::end(pages); }

void UstPanelS::showPage(Page page) {
    // Choosing the current page again keeps the existing object instead of building a new one.
    if (page == chosenPage || !hasPage(page)) return;
    chosenPage = page;
    if (otherPage) otherPage->dispose();
    menu->setVisible(page == Page::menu);
    // The menu passes hasPage() but has no entry in the table, so the lookup below must not be
    // reached for it.
    if (page == Page::menu) return;
    otherPage = add(findPage(page)->make(*this));
    otherPage->resizeNow();
}

Ref<SidePage> UstPanelS::pageIfChosen(Page page) const {
    return page == chosenPage ? otherPage : Ref<SidePage>();
}

bool UstPanelS::isSignedIn() {
    // The null check comes first, because the connection can be read only through an existing
    // logicClass.
    return Start::logicClass && Start::logicClass->connectionEstablished &&
           PersistentData::getCurrentlyLoggedInAs() != -1;
}

void UstPanelS::updateStateDependentButtons() { menu->addRequiredButtons(); }
