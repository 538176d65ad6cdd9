// The layout of the saloon in the landscape games.
#include "model/OurPlayer.h"
#include "saloon/MItemRendererOkeyViewPlayer.h"
#include "saloon/MItemRendererOkeyViewTable.h"
#include "saloon/SaloonEkraniOkeyView.h"
#include "saloon/SaloonEkraniS.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/StageGround.h"
#include "ui/buttons/MButton.h"

namespace {

// Design units
constexpr double buttonSide = 2.6 * SaloonEkraniS::buttonsHeight;
constexpr Rectangle returnPlace{20, 149, buttonSide, buttonSide},
    newTablePlace{20, 237, buttonSide, buttonSide};

// Both panels begin below the lobby's header. They extend beyond the bottom of the screen, so that their
// lower edges are never visible.
constexpr double panelsTop = 148, belowScreen = 30;
constexpr double tablesPanelWidth = 746, playersPanelWidth = 394, fromPanelToPanel = 750;
constexpr double leftmost = 102, bothPanelsWidth = 1144;
// The heights of the upper and the lower part of a panel's picture, which are never stretched. The picture
// has 1.5 pixels for each design unit.
constexpr double panelHead = 80, panelFoot = 30, panelDensity = 1.5;
// The position of a list in its panel, the gap between two tables in the list of tables, and the gap between
// two players in the list of players.
constexpr double listTop = 59, listLeft = 11, cardGap = 4, playerGap = 8;
constexpr double tablesWidth = 720, playersWidth = 365, barWidth = 6;
constexpr engine::Paddings aroundRows{3, 5, 3, 40};
constexpr double shadeHeight = 32, shadeLeft = 8, tablesShadeWidth = 730, playersShadeWidth = 378;
constexpr Color shadeColor = 0x070F24;
constexpr Point cardPlace{listLeft + aroundRows.left, listTop + aroundRows.top};

constexpr FittedText::Place namePlace{30, 34, 270}, tableAmountPlace{574, 34, 150}, onlinePlace{84, 34, 290},
    captionPlace{20, 165, 310};
constexpr double nameSize = 24, leastNameSize = 18, amountSize = 22;

constexpr double createButtonSide = 2 * SaloonEkraniS::buttonsHeight, captionSize = 24;
constexpr Rectangle createButtonPlace{145, 74, createButtonSide, createButtonSide};

FittedText::Look lookOf(double size, TextAlign align, Color color = engine::white) {
    return {.sizes = {size}, .color = color, .align = align, .hasShadow = false};
}

Ref<List> addList(Container& to, double width, const std::shared_ptr<Collection>& records) {
    const auto list = to.add(MStaticPlumo::getListWithoutFactory());
    list->moveTo({listLeft, listTop});
    list->setWidth(width);
    list->setBarThickness(barWidth);
    list->setCollection(records);
    return list;
}

/** Adds a panel that can be as high as the screen needs. Only the middle part of its picture is stretched. */
Ref<Image> addPanel(Container& to, const engine::TextureRef& picture) {
    const auto texture = getTex(picture);
    const Size size = texture->size;
    const Rectangle middle{1, panelHead * panelDensity, size.width - 2,
                           size.height - (panelHead + panelFoot) * panelDensity};
    return to.add(make<engine::Scale9Image>(texture, middle, 1 / panelDensity));
}

Ref<Image> addShade(Container& to, double width) {
    const auto shade = addPicture(to, Assets::scrollFade, {shadeLeft, 0, width, shadeHeight});
    shade->setColor(shadeColor);
    shade->setTouchable(false);
    return shade;
}

}  // namespace

SaloonEkraniOkeyView::SaloonEkraniOkeyView()
    : tables(std::make_shared<Collection>()), players(std::make_shared<Collection>()) {}

void SaloonEkraniOkeyView::resizeNow(double width, double height) {
    placed(ground, placeOfGround({0, 0, width, height}));

    const double left = std::max(leftmost, std::round((width - bothPanelsWidth) / 2));
    tablesLayer->moveTo({left, panelsTop});
    playersLayer->moveTo({left + fromPanelToPanel, panelsTop});
    const double toEdge = height - panelsTop;
    tablesPanel->resizeTo({tablesPanelWidth, toEdge + belowScreen});
    playersPanel->resizeTo({playersPanelWidth, toEdge + belowScreen});
    tablesList->setHeight(toEdge - listTop);
    playersList->setHeight(toEdge - listTop);
    tablesShade->setY(toEdge - shadeHeight);
    playersShade->setY(toEdge - shadeHeight);

    if (!PersistentData::languageChangeInProgress) return;
    createANewTableLabel.show(Storage::getValue("CreateT2"));
    tablesList->refreshRows();
    kisiYazisiniGuncelle();
}

void SaloonEkraniOkeyView::initialize() {
    ground = add(make<Image>(getTex(Assets::bg3)));
    returnButton = addButton(*this, returnPlace, Assets::return_up, Assets::return_down,
                             &SaloonEkraniOkeyView::returnButton_clicked);
    returnButton->setName("leave saloon");
    newTableButton = addButton(*this, newTablePlace, Assets::newTable_up, Assets::newTable_down,
                               &SaloonEkraniOkeyView::newTableButton_clicked);
    newTableButton->setName("new table");
    addTables();
    addPlayers();
    addCreateTable();
    kisiYazisiniGuncelle();
}

void SaloonEkraniOkeyView::addTables() {
    tablesLayer = add(make<Container>());
    tablesPanel = addPanel(*tablesLayer, Assets::tableList);
    saloonNameLabel = FittedText(*tablesLayer, namePlace,
                                 {.sizes = {nameSize, leastNameSize},
                                  .color = engine::black,
                                  .align = TextAlign::left,
                                  .hasShadow = false});
    tableAmountLabel = FittedText(*tablesLayer, tableAmountPlace, lookOf(amountSize, TextAlign::right));

    tablesList = addList(*tablesLayer, tablesWidth, tables);
    tablesList->setLayout(TiledLayout{.columns = 2,
                                      .columnWidth = MItemRendererOkeyViewTable::targetWidth,
                                      .gapAcross = cardGap,
                                      .gapDown = cardGap,
                                      .paddings = aroundRows});
    tablesList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererOkeyViewTable>()); });
    tablesShade = addShade(*tablesLayer, tablesShadeWidth);
}

/** Shows the name of the saloon. If the name is too long, its first words are left out, because the name of a
 * private saloon ends with the code that friends need to enter. */
void SaloonEkraniOkeyView::showSaloonName() {
    std::string name = inOurLanguage(OurPlayer::activeSaloonName, OurPlayer::activeSaloonNameEn);
    saloonNameLabel.show(name);
    while (saloonNameLabel.isCut() && name.find(' ') != name.npos) {
        name.erase(0, name.find(' ') + 1);
        saloonNameLabel.show(name);
    }
}

void SaloonEkraniOkeyView::addPlayers() {
    playersLayer = add(make<Container>());
    playersPanel = addPanel(*playersLayer, Assets::playerList);
    onlineAmountLabel = FittedText(*playersLayer, onlinePlace, lookOf(amountSize, TextAlign::right));

    playersList = addList(*playersLayer, playersWidth, players);
    playersList->setLayout(VerticalLayout{.gap = playerGap, .paddings = aroundRows});
    playersList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererOkeyViewPlayer>()); });
    playersList->on(Event::longPress, this, &SaloonEkraniOkeyView::playersListRowSelected);
    playersShade = addShade(*playersLayer, playersShadeWidth);
}

void SaloonEkraniOkeyView::addCreateTable() {
    createTableLayout = tablesLayer->add(make<Container>());
    createTableLayout->moveTo(cardPlace);
    addPicture(*createTableLayout, Assets::tableMiniCreate,
               {0, 0, MItemRendererOkeyViewTable::targetWidth, MItemRendererOkeyViewTable::targetHeight});
    // An invisible button covers the whole box for a new table, because players also tap beside the visible
    // button.
    const auto tile = createTableLayout->add(
        make<MButton>(MItemRendererOkeyViewTable::targetWidth, MItemRendererOkeyViewTable::targetHeight));
    tile->on(Event::triggered, this, &SaloonEkraniOkeyView::newTableButton_clicked);
    addButton(*createTableLayout, createButtonPlace, Assets::newTable_up, Assets::newTable_down,
              &SaloonEkraniOkeyView::newTableButton_clicked);
    createANewTableLabel =
        FittedText(*createTableLayout, captionPlace, lookOf(captionSize, TextAlign::center));
    createANewTableLabel.show(Storage::getValue("CreateT2"));
}

Ref<MButton> SaloonEkraniOkeyView::addButton(Container& to, const Rectangle& place,
                                             const engine::TextureRef& up, const engine::TextureRef& down,
                                             void (SaloonEkraniOkeyView::*click)()) {
    const auto button = to.add(make<MButton>(place.width, place.height));
    button->setPictures(up, down);
    button->moveTo(place.corner());
    button->on(Event::triggered, this, click);
    return button;
}
