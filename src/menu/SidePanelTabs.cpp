#include "menu/SidePanelTabs.h"

#include "assets/Assets.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonSwitch.h"

namespace {

// Design units
constexpr Rectangle optionsBox{28, 164, 236, 90}, socialBox{28, 262, 236, 90};
constexpr Rectangle firstSubTabBox{292, 77, 220, 70};
constexpr double subTabStep = 228;
/** The width of a main tab's text beside the picture, and how far the text is raised. */
constexpr double mainTabLabelWidth = 218, mainTabLabelLift = 2;
constexpr Color chosenColor = engine::white, plainColor = 0xC9D8F5;

using Page = UstPanelS::Page;
struct SubTab {
    const char* text;
    Page page;
};
using SubTabs = std::array<SubTab, 3>;
constexpr SubTabs optionsPages{
    {{"General", Page::menu}, {"Sound", Page::soundOptions}, {"Account", Page::accountOptions}}};
constexpr SubTabs socialPages{
    {{"Friends", Page::friends}, {"Requests", Page::friendRequests}, {"Blocks", Page::blockedPlayers}}};

bool isSocial(Page page) { return std::ranges::find(socialPages, page, &SubTab::page) != socialPages.end(); }
/** The row of tabs that contains the tab of this page. */
const SubTabs& tabsWith(Page page) { return isSocial(page) ? socialPages : optionsPages; }

void light(const Ref<MButtonSwitch>& tab, bool isChosen) {
    tab->setSwitchedState(isChosen);
    tab->setLabelColor(isChosen ? chosenColor : plainColor);
}

}  // namespace

void SidePanelTabs::initialize() {
    buttonOptions =
        addTab(optionsBox, Assets::optSettingsUp, Assets::optSettingsDown, Assets::optSettingsSwitch);
    buttonSocial = addTab(socialBox, Assets::optSocialUp, Assets::optSocialDown, Assets::optSocialSwitch);
    buttonOptions->on(Event::triggered, this, [this] { choose(optionsPages.front().page); });
    buttonSocial->on(Event::triggered, this, [this] { choose(socialPages.front().page); });
    Rectangle box = firstSubTabBox;
    for (std::size_t index = 0; auto& tab : subTabs) {
        tab = addTab(box, Assets::optTabUp, Assets::optTabUp, Assets::optTabSwitch);
        tab->on(Event::triggered, this, [this, index] { choose(tabsWith(chosenPage)[index].page); });
        box.x += subTabStep;
        ++index;
    }
    showChoice();
}

Ref<MButtonSwitch> SidePanelTabs::addTab(Rectangle box, const engine::TextureRef& up,
                                         const engine::TextureRef& down, const engine::TextureRef& chosen) {
    const auto tab = make<MButtonSwitch>(box.width, box.height);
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

void SidePanelTabs::choose(Page page) {
    if (!UstPanelS::hasPage(page)) return;
    chosenPage = page;
    showChoice();
    panel.showPage(page);
}

void SidePanelTabs::showChoice() {
    light(buttonOptions, !isSocial(chosenPage));
    light(buttonSocial, isSocial(chosenPage));
    for (std::size_t i = 0; i < subTabs.size(); ++i)
        light(subTabs[i], tabsWith(chosenPage)[i].page == chosenPage);
    setTexts();
    refreshButtons();
}

void SidePanelTabs::setTexts() {
    buttonOptions->setText(Storage::getValue("Options"));
    buttonSocial->setText(Storage::getValue("Social"));
    for (std::size_t i = 0; i < subTabs.size(); ++i)
        subTabs[i]->setText(Storage::getValue(tabsWith(chosenPage)[i].text));
}

void SidePanelTabs::refreshButtons() {
    const bool isSignedIn = UstPanelS::isSignedIn();
    // Without a login only the menu can be shown. choose() shows the menu and then calls this function again,
    // so the tabs are updated, too.
    if (!isSignedIn && chosenPage != Page::menu) return choose(Page::menu);
    buttonSocial->setVisible(isSignedIn && UstPanelS::hasPage(socialPages.front().page));
    for (std::size_t i = 1; i < subTabs.size(); ++i)
        subTabs[i]->setVisible(isSignedIn && UstPanelS::hasPage(tabsWith(chosenPage)[i].page));
}

void SidePanelTabs::resizeNow() {
    if (PersistentData::languageChangeInProgress) setTexts();
}
