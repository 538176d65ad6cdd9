#include "events/league/LeagueInformationPanel.h"

#include "events/league/League.h"
#include "events/league/MItemRendererWinningPlayer.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "texts/Storage.h"
#include "ui/GoldAmount.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/notices/LoadingIcon.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr double nearlyNoDimming = 0.01;
constexpr Rectangle groundPlace{21.5, 3, 1237, 714};
constexpr Size tabSize{255, 55};
constexpr double firstTab = 245, tabStep = 267, tabTop = 34;
constexpr int tabTextSize = 13;
constexpr Rectangle markUnderTab{14, 88, 227, 14};  // from the tab's left edge
constexpr Point closePlace{1170, 32};

constexpr double firstLeague = 109, leagueStep = 180.4, leagueWidth = 160;
constexpr double shineSide = 150, starSide = 116, shineAlpha = 0.4, starMiddle = 300;
constexpr double loadingSide = 60;
constexpr double shortenedFrom = 9'000'000'000;

constexpr double rowsLeft = 320;

}  // namespace

LeagueInformationPanel::LeagueInformationPanel() : EventPanel(nearlyNoDimming) {}

void LeagueInformationPanel::addTab(Tab tab, const char* key) {
    const auto button = make<MButtonBlue>(tabSize.width, tabSize.height);
    button->setLabelFontSize(tabTextSize);
    button->setText(Storage::getValue(key));
    add(button)->moveTo({firstTab + int(tab) * tabStep, tabTop});
    button->on(Event::triggered, this, [this, tab] { choose(tab); });
    pages.at(tab).button = button;
}

void LeagueInformationPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::Banner2, groundPlace);
    addTab(leagues, "Leagues");
    addTab(rules, "Rules");
    addTab(winnings, "Winnings");
    chosenMark = addPicture(*this, Assets::rowLightWhiteBottom, markUnderTab);
    choose(leagues);
    addCloseButton(closePlace, [] {
        LogicClass::mainClass->removeLeagueInformationPanel();
        LogicClass::mainClass->showLeaguePanelInfoButton();
    });
}

void LeagueInformationPanel::choose(Tab tab) {
    Page& chosen = pages.at(tab);
    if (!chosen.layer) {
        chosen.layer = addLayer(*this);
        if (tab == leagues) buildLeagues(*chosen.layer);
        if (tab == rules) buildRules(*chosen.layer);
        if (tab == winnings) buildWinnings(*chosen.layer);
    }
    for (const Page& page : pages) {
        const bool isChosen = &page == &chosen;
        if (page.layer) page.layer->setVisible(isChosen);
        page.button->setDisabled(isChosen);
        page.button->setBackground(isChosen ? MStaticPlumo::getGrayButton9Scale()
                                            : MStaticPlumo::getBlueButton9Scale());
    }
    chosenMark->setX(chosen.button->x() + markUnderTab.x);
}

void LeagueInformationPanel::buildLeagues(Container& layer) {
    for (std::size_t level = 0; level < League::table.topRewards.size(); ++level)
        addLeague(layer, static_cast<int>(level));
}

void LeagueInformationPanel::addLeague(Container& layer, int level) {
    const double left = firstLeague + level * leagueStep, middle = left + leagueWidth / 2;
    const Color color = LeagueSigns::getLeagueColor(level);
    addPicture(layer, Assets::grayArea08, {left, 220, leagueWidth, 197});
    addPicture(layer, Assets::Shine, around({middle, starMiddle}, {shineSide, shineSide}))
        ->setAlpha(shineAlpha);
    placed(layer.add(LeagueSigns::getStarImage(level)), around({middle, starMiddle}, {starSide, starSide}));
    write(layer, {left, 386, leagueWidth}, {.sizes = {24, 18}, .color = color},
          LeagueSigns::getLeagueNameOnly(level));

    addPicture(layer, Assets::grayArea09, {left, 425, leagueWidth, 80});
    write(layer, {left, 446, leagueWidth}, {.sizes = {18}, .color = paleText}, Storage::getValue("Reward"));
    GoldAmount reward(layer, {}, {.sizes = {20, 14}, .coin = 26, .gap = 6, .width = 120});
    reward.show(Tools::getShortedThousandNumberedString(League::table.topRewards.at(std::size_t(level)),
                                                        shortenedFrom));
    reward.centreOn({middle, 480});

    if (level != League::currentLevel) return;
    addPicture(layer, Assets::rowLightWhiteTop, {left, 204, leagueWidth, 14});
    if (League::currentRank < 0) return;  // no table has had us yet
    addPicture(layer, Assets::grayArea10, {left, 513, leagueWidth, 49});
    write(layer, {left, 537, leagueWidth}, {.sizes = {20, 14}, .color = color},
          Storage::getValue("Rank") + " #" + std::to_string(League::currentRank + 1));
    addPicture(layer, Assets::rowLightWhiteBottom, {left, 564, leagueWidth, 14});
}

void LeagueInformationPanel::buildRules(Container& layer) {
    constexpr double left = 219, width = 841;
    constexpr ParagraphLook look{.size = 18, .step = 30};
    const auto first = writeParagraph(layer, {left, 142, width}, look, Storage::getValue("LeagueExp1"));
    writeParagraph(layer, {left, 172, width}, look, Storage::getValue("LeagueExp2"));
    writeParagraph(layer, {left, 584, width}, look, Storage::getValue("LeagueExp3"));

    struct Zone {
        const engine::TextureRef& strip;
        const char* key;
        Color color;
    };
    double top = 282;
    for (const auto& [strip, key, color] : {Zone{Assets::leagueGreenZone, "Promotion", League::colorGreen},
                                            Zone{Assets::leagueBlueZone, "RemainSame", League::colorBlue},
                                            Zone{Assets::leagueRedZone, "Demotion", League::colorRed}}) {
        addPicture(layer, Assets::grayArea13, {494, top, 291, 75});
        addPicture(layer, strip, {494, top, 23, 75});
        addPicture(layer, Assets::profileimg, {537, top + 13, 49, 49});
        addPicture(layer, Assets::mprofileImgFrame, {532, top + 8, 59, 59});
        write(layer, {606, top + 37, 170}, {.sizes = {22, 16}, .color = color, .align = TextAlign::left},
              Storage::getValue(key));
        top += 85;
    }
}

void LeagueInformationPanel::buildWinnings(Container& layer) {
    addPicture(layer, Assets::question3, {268, 139, 40, 40});
    writeParagraph(
        layer, {rowsLeft, 146, 640}, {.size = 18, .step = 27, .color = paleText},
        Storage::getValue(C::can_replays_earn_in_leagues ? "WinningsExpReplaysEarn" : "WinningsExp"));
    write(layer, {rowsLeft, 236, 640}, {.sizes = {22}, .align = TextAlign::left},
          Storage::getValue("LastGames"));
    addPicture(layer, Assets::grayArea14, {rowsLeft, 268, 640, 45});
    const FittedText::Look title{.sizes = {18}, .color = paleText, .align = TextAlign::left};
    write(layer, {404, 291, 300}, title, Storage::getValue("PlayedWith"));
    write(layer, {730, 291, 220}, title, Storage::getValue("Winnings"));

    loadingicon = layer.add(make<LoadingIcon>(loadingSide));
    loadingicon->moveTo({(width() - loadingSide) / 2, 360});
    winningsList = layer.add(MStaticPlumo::getListWithoutFactory());
    placeRows(winningsList, {rowsLeft, 313, 640, 315});
    winningsList->setLayout(VerticalLayout{.gap = 4, .paddings = {.top = 3, .bottom = 20}});
    winningsList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererWinningPlayer>()); });

    League::requestWinnings();
    renderWinningsData();
}

void LeagueInformationPanel::renderWinningsData() {
    if (!winningsList) return;  // the tab shows them when it is built
    loadingicon->setVisible(!League::winnings);
    winningsList->collection().removeAll();
    if (!League::winnings) return;
    for (const auto& game : *League::winnings) winningsList->collection().append(game);
}
