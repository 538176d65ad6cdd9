#include "lobby/GirisEkraniSaloonsLayer.h"

#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/Start.h"
#include "lobby/MButtonSaloon.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"

namespace {

// Design units, from the corner of the design area.
constexpr double columnWidth = 460, headerTop = 166, headerHeight = 60, titleMiddle = 192, listTop = 226;
constexpr double leftColumn = 164, rightColumn = 656, middleColumn = 410;
constexpr double listPadding = 10, listGap = 8;

/** The first list contains only this saloon until the server has sent all saloons. */
const SaloonOffer firstSaloon{.nameTR = "Başlangıç", .nameEN = "Beginning"};

/** Only Okey has two lists: one with classic saloons, and one with fast or pot saloons. */
bool hasTwoLists() { return Start::isOkey; }

}  // namespace

void GirisEkraniSaloonsLayer::initialize() {
    const bool isViolet = Start::isOkey || Start::is101;
    listOne = addColumn(leftColumn, Assets::saloonsHeader);
    listTwo = addColumn(hasTwoLists() ? rightColumn : middleColumn,
                        isViolet ? Assets::saloonsHeader2 : Assets::saloonsHeader);
    listOne.header->setVisible(hasTwoLists());
    listOne.title.setVisible(hasTwoLists());
    listOne.list->setVisible(hasTwoLists());
    addSideButtons();
    setTexts();
    addSaloonToList(firstSaloon, true);
}

GirisEkraniSaloonsLayer::SaloonColumn GirisEkraniSaloonsLayer::addColumn(double left,
                                                                         const engine::TextureRef& header) {
    SaloonColumn column;
    column.header = addPicture(*this, header, {left, headerTop, columnWidth, headerHeight});
    column.title = FittedText(*this, {left, titleMiddle, columnWidth}, {.sizes = {24}});
    column.list = add(make<ScrollContainer>());
    column.list->moveTo({left, listTop});
    column.list->content().setLayout(VerticalLayout{
        .gap = listGap, .paddings = {.top = listPadding, .bottom = listPadding}, .across = Align::middle});
    return column;
}

void GirisEkraniSaloonsLayer::resizeNow() {
    if (!isInitialized()) return;
    const double foot = stage()->ownHeight() - Start::paddingHeight;
    for (const auto& column : {listOne, listTwo}) column.list->resizeTo({columnWidth, foot - listTop});
    placeSideButtons();
    if (PersistentData::languageChangeInProgress) setTexts();
}

void GirisEkraniSaloonsLayer::setTexts() {
    refreshListLabels();
    for (const auto& saloon : arraySaloons) saloon->refreshName();
    for (SideButton& side : sides)
        if (side.textKey) side.label.show(Storage::getValue(side.textKey));
}

void GirisEkraniSaloonsLayer::refreshListLabels() {
    listOne.title.show(Storage::getValue(C::client_show_canak_saloons ? "PSaloons" : "FSaloons"));
    listTwo.title.show(Storage::getValue(hasTwoLists() ? "CSaloons" : "Saloons"));
}

// ---- Saloons

std::optional<int> GirisEkraniSaloonsLayer::arrived_packetCodeFullVersionPurgatory(ByteBuffer& body) {
    showEvents();
    placeSideButtons();
    const SaloonList saloons = SaloonList::read(body);
    showSaloons(saloons);
    return saloons.playersOnline;
}

std::optional<int> GirisEkraniSaloonsLayer::arrived_packetCodeLightVersionPurgatory(ByteBuffer& body) {
    const SaloonCounts counts = SaloonCounts::read(body);
    for (const auto& kind : {counts.classic, counts.fast, counts.pot}) changeCounts(kind);
    return counts.playersOnline;
}

void GirisEkraniSaloonsLayer::showSaloons(const SaloonList& saloons) {
    for (const auto& row : std::exchange(arraySaloons, {})) row->dispose();
    for (const SaloonOffer& saloon : saloons.classic) addSaloonToList(saloon, false);
    for (const SaloonOffer& saloon : C::client_show_canak_saloons ? saloons.pot : saloons.fast)
        addSaloonToList(saloon, true);
    sortSaloonsWithRequiredPoints();
    refreshListLabels();
}

void GirisEkraniSaloonsLayer::addSaloonToList(const SaloonOffer& saloon, bool isFastSaloon) {
    const auto row = make<MButtonSaloon>(saloon, isFastSaloon);
    (isFastSaloon ? listOne : listTwo).list->content().add(row);
    arraySaloons.push_back(row);
}

void GirisEkraniSaloonsLayer::sortSaloonsWithRequiredPoints() {
    auto sorted = arraySaloons;
    std::ranges::stable_sort(sorted, {}, [](const auto& row) { return row->offer().requiredPoint; });
    for (const auto& row : sorted) (row->isFastSaloon ? listOne : listTwo).list->content().toTop(row.get());
}

void GirisEkraniSaloonsLayer::changeCounts(const std::vector<SaloonCounts::Count>& counts) const {
    for (const auto& [index, users] : counts) {
        // If two rows have the same saloon number, the row that was added last is updated.
        const auto row = std::find_if(arraySaloons.rbegin(), arraySaloons.rend(),
                                      [&](const auto& saloon) { return saloon->offer().index == index; });
        if (row != arraySaloons.rend()) (*row)->showUserAmount(users);
    }
}
