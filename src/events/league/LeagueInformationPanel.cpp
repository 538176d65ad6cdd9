#include "events/league/LeagueInformationPanel.h"

#include "events/league/LeagueRulesTab.h"
#include "events/league/LeagueWinningsTab.h"
#include "events/league/LeaguesTab.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr Size tabSize{255, 55};
constexpr double firstTab = 245, tabStep = 267, tabTop = 34;
constexpr int tabTextSize = 13;
constexpr Rectangle markUnderTab{14, 88, 227, 14};  // x is measured from the tab's left edge

}  // namespace

void LeagueInformationPanel::initialize() {
    LeagueWindow::initialize();
    addTab(leagues, "Leagues");
    addTab(rules, "Rules");
    addTab(winnings, "Winnings");
    chosenMark = addPicture(*this, Assets::rowLightWhiteBottom, markUnderTab);
    choose(leagues);
    addCross([] {
        screens().removeLeagueInformationPanel();
        screens().showLeaguePanelInfoButton();
    });
}

void LeagueInformationPanel::addTab(Tab tab, const char* key) {
    const auto button = make<MButtonBlue>(tabSize.width, tabSize.height);
    button->setLabelFontSize(tabTextSize);
    button->setText(Storage::getValue(key));
    add(button)->moveTo({firstTab + int(tab) * tabStep, tabTop});
    button->on(Event::triggered, this, [this, tab] { choose(tab); });
    pages.at(tab).button = button;
}

void LeagueInformationPanel::choose(Tab tab) {
    Page& chosen = pages.at(tab);
    if (!chosen.content) {
        if (tab == leagues) chosen.content = addLayer<LeaguesTab>(*this);
        if (tab == rules) chosen.content = addLayer<LeagueRulesTab>(*this);
        if (tab == winnings) chosen.content = addLayer<LeagueWinningsTab>(*this);
    }
    for (const Page& page : pages) {
        const bool isChosen = &page == &chosen;
        if (page.content) page.content->setVisible(isChosen);
        page.button->setDisabled(isChosen);
        page.button->setBackground(isChosen ? MStaticPlumo::getGrayButton9Scale()
                                            : MStaticPlumo::getBlueButton9Scale());
    }
    chosenMark->setX(chosen.button->x() + markUnderTab.x);
}

void LeagueInformationPanel::renderWinningsData() {
    if (const auto tab = pages[winnings].content.as<LeagueWinningsTab>()) tab->refreshData();
}
