#include "events/league/LeaguePanel.h"

#include "events/league/League.h"
#include "events/league/LeagueStar.h"
#include "events/league/MItemRendererLeaguePlayer.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButton.h"
#include "ui/notices/LoadingIcon.h"
#include "ui/players/LeagueSigns.h"

namespace {

using Row = MItemRendererLeaguePlayer;

// The left side of the panel, which shows our league. In design units.
constexpr Point starMiddle{175, 146};
constexpr double raysSide = 150, starSide = 130;
constexpr FittedText::Place leaguePlace{62, 242, 226};
constexpr Rectangle timeBox{70, 281, 210, 48}, clockPlace{76, 284, 42, 42};
constexpr FittedText::Place timePlace{118, 306, 150};
constexpr Rectangle riseBox{62, 440, 226, 197};
constexpr FittedText::Place risePlace{76, 466, 198};
constexpr Point riseGoldMiddle{175, 601};
// The right side of the panel, which shows the table with the players. In design units.
constexpr FittedText::Place rankingCaption{339, 83, 100}, nameCaption{524, 83, 190},
    winningsCaption{728, 83, 190}, rewardsCaption{930, 83, 190};
constexpr Rectangle rowsPlace{318, 106, Row::size.width, 407},
    ownRowPlace{318, 539, Row::size.width, Row::size.height};
constexpr double rowGap = 4;

constexpr Rectangle infoPlace{1170, 100, 60, 60}, loadingPlace{590, 310, 100, 100};

/** Adds a list of players at `place`. The mark of our own row is drawn to the left of this area. */
Ref<List> addRows(Container& to, const Rectangle& place, bool isOwnRow) {
    const auto list = to.add(MStaticPlumo::getListWithoutFactory());
    list->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.left = Row::markWidth}});
    list->setRowFactory([isOwnRow] { return Ref<ListRow>(make<Row>(isOwnRow)); });
    placeRows(list, {place.x - Row::markWidth, place.y, Row::markWidth + place.width, place.height});
    return list;
}

}  // namespace

void LeaguePanel::initialize() {
    LeagueWindow::initialize();
    addOurLeague();
    addTime();
    addInstantRise();
    addTable();
    addCross([] { screens().removeLeaguePanel(); });
    infoButton = add(make<MButton>(infoPlace.width, infoPlace.height));
    infoButton->setPictures(Assets::button_info_up, Assets::button_info_down);
    infoButton->moveTo(infoPlace.corner());
    infoButton->setName("league information");
    infoButton->on(Event::triggered, this, [this] {
        infoButton->setVisible(false);
        screens().showLeagueInformationPanel();
    });
    loadingicon = add(make<LoadingIcon>(loadingPlace.width));
    loadingicon->moveTo(loadingPlace.corner());

    League::requestLeague();
    refresh_view();
    every(this, 1, [this] { refreshTimeLayer(); });
}

void LeaguePanel::addOurLeague() {
    ourLeague = addLayer(*this);
    star = ourLeague->add(make<LeagueStar>(starMiddle, raysSide, starSide));
    levelLabel = FittedText(*ourLeague, leaguePlace, {.sizes = {30, 22}});
}

void LeaguePanel::addTime() {
    timeLayer = addLayer(*this);
    addPicture(*timeLayer, Assets::onlineAmountArea, timeBox);
    addPicture(*timeLayer, Assets::clock, clockPlace);
    timeLabel = FittedText(*timeLayer, timePlace, {.sizes = {22, 16}});
}

void LeaguePanel::addInstantRise() {
    instantLayer = addLayer(*this);
    addPicture(*instantLayer, Assets::grayArea05, riseBox);
    writeParagraph(*instantLayer, risePlace,
                   {.size = 17, .step = 24, .color = paleText, .align = TextAlign::center},
                   Storage::getValue("LeagueInstantMessage"));
    instantAmount = GoldAmount(*instantLayer, {}, {.sizes = {24, 18}, .width = 160});
}

void LeaguePanel::addTable() {
    headerLayer = addLayer(*this);
    FittedText::Look caption{.sizes = {18, 14}, .color = paleText, .hasShadow = false};
    write(*headerLayer, rankingCaption, caption, Storage::getValue("Ranking"));
    caption.align = TextAlign::left;
    write(*headerLayer, nameCaption, caption, Storage::getValue("Name"));
    write(*headerLayer, winningsCaption, caption, Storage::getValue("WeeklyWin"));
    write(*headerLayer, rewardsCaption, caption, Storage::getValue("Rewards"));
    playersList = addRows(*this, rowsPlace, false);
    playersListAlone = addRows(*this, ownRowPlace, true);
    playersListAlone->setEnabled(false);
    playersListAlone->setBarVisible(false);
}

void LeaguePanel::showInfoButton() { infoButton->setVisible(true); }

void LeaguePanel::refresh_view() {
    const LeagueTable& table = League::table;
    const bool isKnown = League::currentLevel != -1;
    loadingicon->setVisible(!isKnown);
    headerLayer->setVisible(isKnown);
    ourLeague->setVisible(isKnown);
    instantLayer->setVisible(isKnown && table.instantLevelWinningsAmount > 0);
    timeLayer->setVisible(isKnown && League::endTimeMillis != -1);
    if (!isKnown) return;

    star->show(League::currentLevel);
    levelLabel.setColor(LeagueSigns::getLeagueColor(League::currentLevel));
    levelLabel.show(LeagueSigns::getLeagueString(League::currentLevel));
    instantAmount.show(League::getGoldText(table.instantLevelWinningsAmount));
    instantAmount.centreOn(riseGoldMiddle);
    fillLists();
    refreshTimeLayer();
}

void LeaguePanel::fillLists() {
    playersList->collection().removeAll();
    playersListAlone->collection().removeAll();
    for (const auto& row : League::table.players) {
        playersList->collection().append(row);
        if (row->player->facebookID == OurPlayer::us.facebookID) playersListAlone->collection().append(row);
    }
}

void LeaguePanel::refreshTimeLayer() {
    timeLabel.show(League::getTimeText(League::endTimeMillis - Tools::getTimeInMillis()));
}

void LeaguePanel::onDispose() {
    for (const auto& row : League::table.players) row->player->lentPictures.dispose();
    LeagueWindow::onDispose();
}
