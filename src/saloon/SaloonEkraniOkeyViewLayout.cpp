// Where everything stands in the landscape saloon.
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "saloon/MItemRendererOkeyViewPlayer.h"
#include "saloon/MItemRendererOkeyViewTable.h"
#include "saloon/SaloonEkraniOkeyView.h"
#include "saloon/SaloonEkraniS.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButton.h"

namespace {

// Design units
constexpr Size groundSize{1920, 1080};
constexpr double buttonSide = 2.6 * SaloonEkraniS::buttonsHeight;
constexpr Rectangle returnPlace{16, 86, buttonSide, buttonSide},
    newTablePlace{16, 174, buttonSide, buttonSide};

constexpr Rectangle tablesPanel{116, 20, 746, 680}, playersPanel{866, 20, 394, 680};
// Within the panels; the lists begin where the headers end.
constexpr double listTop = 59, listHeight = 606, listLeft = 11, rowGap = 4;
constexpr double tablesWidth = 720, playersWidth = 365, barWidth = 6;
constexpr engine::Paddings aroundRows{3, 5, 3, 5};
constexpr Point cardPlace{listLeft + aroundRows.left, listTop + aroundRows.top};

constexpr FittedText::Place namePlace{30, 33, 290}, tableAmountPlace{574, 33, 150}, onlinePlace{84, 33, 290},
    captionPlace{20, 165, 310};
/** Where the name goes when shortcuts cover its golden field. */
constexpr FittedText::Place nameOnNavy{350, 33, 220};
constexpr double afterShortcuts = 12, leastNameWidth = 110;
constexpr double nameSize = 24, leastNameSize = 18, amountSize = 22;

constexpr double createButtonSide = 2 * SaloonEkraniS::buttonsHeight, captionSize = 24;
constexpr Rectangle createButtonPlace{145, 74, createButtonSide, createButtonSide};

FittedText::Look lookOf(double size, TextAlign align, Color color = engine::white) {
    return {.sizes = {size}, .color = color, .align = align, .hasShadow = false};
}

Ref<List> addList(Container& to, double width, const std::shared_ptr<Collection>& records) {
    const auto list = to.add(MStaticPlumo::getListWithoutFactory());
    placed(list, {listLeft, listTop, width, listHeight});
    list->setBarThickness(Start::sV(barWidth));
    list->setCollection(records);
    return list;
}

engine::Paddings paddingsInPixels() {
    return {Start::sV(aroundRows.left), Start::sV(aroundRows.top), Start::sV(aroundRows.right),
            Start::sV(aroundRows.bottom)};
}

}  // namespace

SaloonEkraniOkeyView::SaloonEkraniOkeyView()
    : tables(std::make_shared<Collection>()), players(std::make_shared<Collection>()) {}

void SaloonEkraniOkeyView::resizeNow(double width, double height) {
    moveTo({Start::paddingWidth, Start::paddingHeight});

    const double cover = std::max({1.0, width / groundSize.width, height / groundSize.height});
    ground->resizeTo({std::ceil(groundSize.width * cover), std::ceil(groundSize.height * cover)});
    ground->moveTo(
        {std::round((width - ground->width()) / 2 - x()), std::round((height - ground->height()) / 2 - y())});

    shortcutsMoved();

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
    tablesLayer->moveTo(inWholeUnits(Point{tablesPanel.x, tablesPanel.y}));
    addPicture(*tablesLayer, Assets::tableList, {0, 0, tablesPanel.width, tablesPanel.height});
    saloonNameLabel =
        FittedText(*tablesLayer, namePlace,
                   {.sizes = {nameSize, leastNameSize}, .align = TextAlign::left, .hasShadow = false});
    tableAmountLabel = FittedText(*tablesLayer, tableAmountPlace, lookOf(amountSize, TextAlign::right));

    tablesList = addList(*tablesLayer, tablesWidth, tables);
    tablesList->setLayout(TiledLayout{.columns = 2,
                                      .columnWidth = Start::sV(MItemRendererOkeyViewTable::targetWidth),
                                      .gapAcross = Start::sV(rowGap),
                                      .gapDown = Start::sV(rowGap),
                                      .paddings = paddingsInPixels()});
    tablesList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererOkeyViewTable>()); });
}

void SaloonEkraniOkeyView::shortcutsMoved() {
    const auto topBar = LogicClass::mainClass ? LogicClass::mainClass->getUstBilgiEkrani() : nullptr;
    const double taken = topBar ? topBar->shortcutsEnd() - x() - tablesLayer->x() : 0;
    const auto beside = [&](const FittedText::Place& place) {
        const double left = std::max(place.left, taken + Start::sV(afterShortcuts));
        return FittedText::Place{left, place.middle, std::max(0.0, place.left + place.width - left)};
    };
    const bool isOnGold = beside(namePlace).width >= leastNameWidth;
    saloonNameLabel.setPlace(beside(isOnGold ? namePlace : nameOnNavy));
    saloonNameLabel.setColor(isOnGold ? engine::black : engine::white);
    showSaloonName();
}

/** A private saloon's name ends with the code that friends need: that is never cut. */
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
    playersLayer->moveTo(inWholeUnits(Point{playersPanel.x, playersPanel.y}));
    addPicture(*playersLayer, Assets::playerList, {0, 0, playersPanel.width, playersPanel.height});
    onlineAmountLabel = FittedText(*playersLayer, onlinePlace, lookOf(amountSize, TextAlign::right));

    playersList = addList(*playersLayer, playersWidth, players);
    playersList->setLayout(VerticalLayout{.gap = Start::sV(rowGap), .paddings = paddingsInPixels()});
    playersList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererOkeyViewPlayer>()); });
    playersList->on(Event::longPress, this, &SaloonEkraniOkeyView::playersListRowSelected);
}

void SaloonEkraniOkeyView::addCreateTable() {
    createTableLayout = tablesLayer->add(make<Container>());
    createTableLayout->moveTo(inWholeUnits(cardPlace));
    addPicture(*createTableLayout, Assets::tableMiniCreate,
               {0, 0, MItemRendererOkeyViewTable::targetWidth, MItemRendererOkeyViewTable::targetHeight});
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
    button->moveTo(inWholeUnits(Point{place.x, place.y}));
    button->on(Event::triggered, this, click);
    return button;
}
