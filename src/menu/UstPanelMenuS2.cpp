/*
 * Two main tabs and three sub tabs select the page of the side panel. A tap goes through choose(),
 * which looks up the page in the table of the main tab, stores the choice, repaints the tabs and
 * then tells the panel to show the page. Both tables share the same three sub tabs, so texts and
 * visibility are worked out again after each choice.
 */
#include "menu/UstPanelMenuS2.h"

#include "assets/Assets.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonSwitch.h"

namespace {

// Design units
constexpr Rectangle optionsBox{28, 164, 236, 90}, socialBox{28, 262, 236, 90};
constexpr Rectangle firstSubTabBox{292, 77, 220, 70};
constexpr double subTabStep = 228;
/** Beside the tab's picture. */
constexpr double mainTabLabelWidth = 218, mainTabLabelLift = 2;
constexpr Color chosenColor = engine::white, plainColor = 0xC9D8F5;

struct SubTab {
    const char* text;
    UstPanelS::Page page;
};
using Page = UstPanelS::Page;
// The position in the table plus 1 is the number of the sub tab. Both tables need an entry for
// each of the three sub tabs, because setTexts() reads them by the same index.
constexpr SubTab optionsPages[] = {
    {"General", Page::menu}, {"Sound", Page::soundOptions}, {"Account", Page::accountOptions}};
constexpr SubTab socialPages[] = {
    {"Friends", Page::friends}, {"Requests", Page::friendRequests}, {"Blocks", Page::blockedPlayers}};

void light(const Ref<MButtonSwitch>& tab, bool isChosen) {
    tab->setSwitchedState(isChosen);
    tab->setLabelColor(isChosen ? chosenColor : plainColor);
}

}  // namespace

void UstPanelMenuS2::initialize() {
    buttonOptions =
        addTab(optionsBox, Assets::optSettingsUp, Assets::optSettingsDown, Assets::optSettingsSwitch);
    buttonSocial = addTab(socialBox, Assets::optSocialUp, Assets::optSocialDown, Assets::optSocialSwitch);
    buttonOptions->on(Event::triggered, this, &UstPanelMenuS2::buttonOptions_clicked);
    buttonSocial->on(Event::triggered, this, &UstPanelMenuS2::buttonSocial_clicked);
    Rectangle box = firstSubTabBox;
    // The boxes start at x = 292, 520 and 748. Each handler keeps its own copy of the number, but
    // reads chosenMainTab at the moment of the tap.
    for (int number = 1; auto& tab : subTabs) {
        tab = addTab(box, Assets::optTabUp, Assets::optTabUp, Assets::optTabSwitch);
        tab->on(Event::triggered, this, [this, number] { choose(chosenMainTab, number); });
        box.x += subTabStep;
        ++number;
    }
    showChoice();
}

Ref<MButtonSwitch> UstPanelMenuS2::addTab(Rectangle box, const engine::TextureRef& up,
                                          const engine::TextureRef& down, const engine::TextureRef& chosen) {
    const auto tab = make<MButtonSwitch>(box.width, box.height);
    // The two main tabs share x = 28, which tells them apart from the sub tabs.
    if (box.x == optionsBox.x) {
        tab->setLabelAlignment(TextAlign::right);
        tab->setLabelSpecialWidth(mainTabLabelWidth);
        tab->setLabelVerticalCenter(-mainTabLabelLift);
    }
    tab->moveTo(box.corner());
    add(tab);
    tab->setPictures(up, down);
    tab->setSwitchedBackground(make<Image>(getTex(chosen)));
    return tab;
}

void UstPanelMenuS2::choose(MainTab mainTab, int subTab) {
    // For example, the social tab with subTab 2 gives socialPages[1], the friend requests.
    const Page page = (mainTab == MainTab::options ? optionsPages : socialPages)[subTab - 1].page;
    // Returns before the choice is stored, so that the lit tab still matches the page on view.
    if (!UstPanelS::hasPage(page)) return;
    chosenMainTab = mainTab;
    chosenSubTab = subTab;
    showChoice();
    panel.showPage(page);
}

void UstPanelMenuS2::showChoice() {
    light(buttonOptions, chosenMainTab == MainTab::options);
    light(buttonSocial, chosenMainTab == MainTab::social);
    for (std::size_t i = 0; i < subTabs.size(); ++i) light(subTabs[i], int(i) + 1 == chosenSubTab);
    setTexts();
    refreshButtons();
}

void UstPanelMenuS2::setTexts() {
    buttonOptions->setText(Storage::getValue("Options"));
    buttonSocial->setText(Storage::getValue("Social"));
    const auto& pages = chosenMainTab == MainTab::options ? optionsPages : socialPages;
    for (std::size_t i = 0; i < subTabs.size(); ++i) subTabs[i]->setText(Storage::getValue(pages[i].text));
}

void UstPanelMenuS2::refreshButtons() {
    const bool isSignedIn = UstPanelS::isSignedIn();
    const bool isGeneral = chosenMainTab == MainTab::options && chosenSubTab == 1;
    // If the login is lost on the blocked players, this call chooses options and 1, and
    // showChoice() runs this function again. isGeneral is then true, so the recursion ends there.
    if (!isSignedIn && !isGeneral) return buttonOptions_clicked();  // comes back here
    const auto& pages = chosenMainTab == MainTab::options ? optionsPages : socialPages;
    buttonSocial->setVisible(isSignedIn && UstPanelS::hasPage(socialPages[0].page));
    // Starts at 1, because the first sub tab stays visible for either main tab.
    for (std::size_t i = 1; i < subTabs.size(); ++i)
        subTabs[i]->setVisible(isSignedIn && UstPanelS::hasPage(pages[i].page));
}

void UstPanelMenuS2::resizeNow() {
    if (PersistentData::languageChangeInProgress) setTexts();
}
