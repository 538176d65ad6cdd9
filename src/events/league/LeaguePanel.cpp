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

// Design units
constexpr double nearlyNoDimming = 0.01;
constexpr Rectangle groundPlace{21.5, 3, 1237, 714};
constexpr Point starMiddle{175, 146};
constexpr double raysSide = 150, starSide = 130;
constexpr Rectangle timePlace{70, 281, 210, 48}, clockPlace{76, 284, 42, 42};
constexpr Rectangle instantPlace{62, 440, 226, 197};
constexpr double headerMiddle = 83;
constexpr double listLeft = 318, listTop = 106, listHeight = 407, ownRowTop = 539, rowGap = 4;
constexpr Point closePlace{1170, 32}, infoPlace{1170, 100};
constexpr double buttonSide = 60, loadingSide = 100;

Ref<List> addList(Container& to, double top, double height, bool isOwnRow) {
    using Row = MItemRendererLeaguePlayer;
    const auto list = to.add(MStaticPlumo::getListWithoutFactory());
    list->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.left = Row::markWidth}});
    list->setRowFactory([isOwnRow] { return Ref<ListRow>(make<Row>(isOwnRow)); });
    placeRows(list, {listLeft - Row::markWidth, top, Row::markWidth + Row::size.width, height});
    return list;
}

}  // namespace

LeaguePanel::LeaguePanel() : EventPanel(nearlyNoDimming) {}

void LeaguePanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::Banner2, groundPlace);
    addOurLeague();
    addTime();
    addInstantRise();
    addTable();
    addCloseButton(closePlace, [] { LogicClass::mainClass->removeLeaguePanel(); });
    infoButton = add(make<MButton>(buttonSide, buttonSide));
    infoButton->setPictures(Assets::button_info_up, Assets::button_info_down);
    infoButton->moveTo(infoPlace);
    infoButton->setName("league information");
    infoButton->on(Event::triggered, this, [this] {
        infoButton->setVisible(false);
        LogicClass::mainClass->showLeagueInformationPanel();
    });
    loadingicon = add(make<LoadingIcon>(loadingSide));
    loadingicon->moveTo({(ownWidth() - loadingSide) / 2, (ownHeight() - loadingSide) / 2});

    League::requestLeague();
    refresh_view();
    every(this, 1, [this] { refreshTimeLayer(); });
}

void LeaguePanel::addOurLeague() {
    ourLeague = addLayer(*this);
    star = ourLeague->add(make<LeagueStar>(raysSide, starSide));
    star->moveTo({starMiddle.x - raysSide / 2, starMiddle.y - raysSide / 2});
    levelLabel = FittedText(*ourLeague, {62, 242, 226}, {.sizes = {30, 22}});
}

void LeaguePanel::addTime() {
    timeLayer = addLayer(*this);
    addPicture(*timeLayer, Assets::onlineAmountArea, timePlace);
    addPicture(*timeLayer, Assets::clock, clockPlace);
    const double left = clockPlace.right();
    timeLabel = FittedText(*timeLayer, {left, 306, timePlace.right() - left - 12}, {.sizes = {22, 16}});
}

void LeaguePanel::addInstantRise() {
    instantLayer = addLayer(*this);
    addPicture(*instantLayer, Assets::grayArea05, instantPlace);
    const double side = 14;
    writeParagraph(*instantLayer, {instantPlace.x + side, 466, instantPlace.width - 2 * side},
                   {.size = 17, .step = 24, .color = paleText, .align = TextAlign::center},
                   Storage::getValue("LeagueInstantMessage"));
    instantAmount = GoldAmount(*instantLayer, {}, {.sizes = {24, 18}, .width = 160});
}

void LeaguePanel::addTable() {
    headerLayer = addLayer(*this);
    const auto addTitle = [this](const char* key, double left, double width, TextAlign align) {
        write(*headerLayer, {left, headerMiddle, width},
              {.sizes = {18, 14}, .color = paleText, .align = align, .hasShadow = false},
              Storage::getValue(key));
    };
    addTitle("Ranking", 339, 100, TextAlign::center);
    addTitle("Name", 524, 190, TextAlign::left);
    addTitle("WeeklyWin", 728, 190, TextAlign::left);
    addTitle("Rewards", 930, 190, TextAlign::left);
    playersList = addList(*this, listTop, listHeight, false);
    playersListAlone = addList(*this, ownRowTop, MItemRendererLeaguePlayer::size.height, true);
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
    instantAmount.centreOn({instantPlace.x + instantPlace.width / 2, 601});
    fillLists();
    refreshTimeLayer();
}

void LeaguePanel::fillLists() {
    playersList->collection().removeAll();
    playersListAlone->collection().removeAll();
    for (const auto& row : League::table.players) {
        playersList->collection().append(row);
        if (row->player->facebookID == OurPlayer::us.facebookID) {
            playersListAlone->collection().removeAll();
            playersListAlone->collection().append(row);
        }
    }
}

void LeaguePanel::refreshTimeLayer() {
    timeLabel.show(League::getTimeText(League::endTimeMillis - Tools::getTimeInMillis()));
}

void LeaguePanel::onDispose() {
    for (const auto& row : League::table.players) row->player->lentPictures.dispose();
    EventPanel::onDispose();
}
