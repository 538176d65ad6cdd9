#include "saloon/MasaAyrintiGostericiS.h"

#include "model/Table.h"
#include "saloon/SaloonEkraniS.h"
#include "saloon/TableNameRequests.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiGostericiS.h"

namespace {

// Design units, from the paper's corner
constexpr Size wideSize{435, 160}, narrowSize{290, 250};
constexpr double narrowUpTo = 420;
constexpr Size buttonSize{90, 30};
constexpr double denyGap = 5, placeToButton = 35;
/** On a wide stage, the places are side by side. On a narrow one, they are arranged clockwise around the
 * table, starting at the bottom. */
constexpr Point wideRow[] = {{15, 47}, {120, 47}, {225, 47}, {330, 47}},
                roundTheTable[] = {{100, 145}, {5, 92}, {100, 40}, {195, 92}};
/** On a narrow stage, two players sit opposite each other. They use only the second and the third place. */
constexpr Point faceToFace[] = {{}, {100, 145}, {100, 40}, {}};

constexpr double secondsBetweenLooks = 0.5, emptyMillis = 2900;

}  // namespace

void MasaAyrintiGostericiS::initialize() {
    resizeTo(wideSize);
    MovablePaper::initialize();
    addCloseButton();
    for (std::size_t place = 0; place < places; ++place) {
        badges[place] = add(make<KisiGostericiS>(true, false));
        playButtons[place] = add(make<MButtonGreen>(buttonSize.width, buttonSize.height));
        playButtons[place]->on(Event::triggered, this, [this, place] { oynaClickTiklandi(place); });
    }
    if (deny) {
        denyButton = add(make<MButtonGreen>(buttonSize.width, buttonSize.height));
        denyButton->on(Event::triggered, this, [this] {
            if (table) deny(table);
        });
    }
    stage()->on(Event::resize, this, &MasaAyrintiGostericiS::fitStage);
    fitStage();
    show(table);
    every(this, secondsBetweenLooks, [this] { hideWhenEmpty(); });
}

void MasaAyrintiGostericiS::fitStage() {
    const bool isNarrow = stage()->width() <= narrowUpTo;
    const Size size = isNarrow ? narrowSize : wideSize;
    resizeTo({size.width, size.height + (deny && !isNarrow ? denyGap + buttonSize.height : 0)});
    fitFrame();
    arrangePlaces();
    writeTexts();
    moveTo({std::round((stage()->width() - width()) / 2), std::round((stage()->height() - height()) / 2)});
}

void MasaAyrintiGostericiS::writeTexts() {
    for (const Ref<MButton>& button : playButtons) button->setText(Storage::getValue("PLAY"));
    if (denyButton) denyButton->setText(Storage::getValue("Deny"));
    renderTableName();
}

void MasaAyrintiGostericiS::arrangePlaces() {
    const bool isNarrow = width() == narrowSize.width;
    const bool isForTwo = table && table->playerAmount == 2;
    const auto& points = !isNarrow ? wideRow : isForTwo ? faceToFace : roundTheTable;
    for (std::size_t place = 0; place < places; ++place) {
        badges[place]->moveTo(points[place]);
        playButtons[place]->moveTo(points[place] + Point{0, placeToButton});
    }
    if (!denyButton) return;
    const Point last = isNarrow ? roundTheTable[places - 1] : wideRow[places - 1];
    denyButton->moveTo({last.x, last.y + badges.back()->height() + 2 * denyGap});
}

std::size_t MasaAyrintiGostericiS::firstPlace() const { return table->playerAmount == 2 ? 1 : 0; }

void MasaAyrintiGostericiS::open(const TableRecord& picked) {
    setVisible(true);
    show(picked);
}

void MasaAyrintiGostericiS::tableChanged(const TableRecord& news) {
    if (isVisible() && table && news->tableID == table->tableID) show(news);
}

void MasaAyrintiGostericiS::close() {
    setVisible(false);
    table.reset();
}

void MasaAyrintiGostericiS::show(const TableRecord& shown) {
    table = shown;
    emptySince.reset();
    for (std::size_t place = 0; place < places; ++place) {
        badges[place]->setVisible(false);
        playButtons[place]->setVisible(false);
    }
    renderTableName();
    if (!table) return;
    TableNameRequests::ask(table);
    arrangePlaces();
    const bool hasPlaces = table->playerAmount == 2 || table->playerAmount == 4;
    for (int seat = 0; hasPlaces && seat < table->playerAmount; ++seat) {
        const std::size_t place = firstPlace() + std::size_t(seat);
        badges[place]->setVisible(true);
        badges[place]->kisiyiYukle(table->arrayPlayers[seat]);
        playButtons[place]->setVisible(!table->arrayPlayers[seat]);
    }
}

void MasaAyrintiGostericiS::renderTableName() {
    const std::string name = table && table->isNameKnown() ? table->tableNamee : "";
    setTitle(Storage::getValue("TableName") + ": " + name);
}

void MasaAyrintiGostericiS::hideWhenEmpty() {
    if (!isVisible()) return;
    if (!table) return setVisible(false);
    if (table->getCurrentPlayerAmount() > 0) return;
    const double now = Tools::getTimeInMillis();
    if (now - emptySince.emplace(emptySince.value_or(now)) >= emptyMillis) close();
}

void MasaAyrintiGostericiS::oynaClickTiklandi(std::size_t place) {
    if (table) SaloonEkraniS::askForSeat(*table, int(place - firstPlace()));
}
