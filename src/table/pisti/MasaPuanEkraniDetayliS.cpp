#include "table/pisti/MasaPuanEkraniDetayliS.h"

#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/pisti/Columns.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr Size smallest{300, 250}, largest{400, 300};
constexpr double margin = 7, headerHeight = MainClassS::frontPanelsHeaderHeight;
}  // namespace

using RowType = MItemRendererPointData::RowType;

void MasaPuanEkraniDetayliS::initialize() {
    resizeTo(smallest);
    MovablePaper::initialize();
    addCloseButton();
    scrollContainer = add(MStaticPlumo::getScrollContainer());
    scrollContainer->content().setLayout(VerticalLayout{});
    scrollContainer->moveTo({margin, headerHeight + margin});
}

double MasaPuanEkraniDetayliS::rowWidth() const { return width() - 2 * margin; }

void MasaPuanEkraniDetayliS::resizeNow(double roomWidth, double roomHeight) {
    resizeTo({std::clamp(roomWidth, smallest.width, largest.width),
              std::clamp(roomHeight, smallest.height, largest.height)});
    fitFrame();
    setTitle(Storage::getValue("Scores"));
    scrollContainer->resizeTo({rowWidth(), height() - headerHeight - 2 * margin});
    for (Node* row : scrollContainer->content().allChildren())
        static_cast<MItemRendererPointData*>(row)->resize(rowWidth());
}

MasaPuanEkraniDetayliS::Row MasaPuanEkraniDetayliS::addRow(RowType type) {
    const auto row = scrollContainer->content().add(make<MItemRendererPointData>(type));
    row->resize(rowWidth());
    return row;
}

MItemRendererPointData::Values MasaPuanEkraniDetayliS::pointsOf(const PistiDeal& deal, std::size_t number,
                                                                int playerAmount) const {
    MItemRendererPointData::Values values;
    for (std::size_t column = 0; const int seat : seatsByColumn(playerAmount)) {
        const auto &pistis = deal.gamePistiPointsHistory[seat], &cards = deal.gameNormalPointsHistory[seat];
        const bool isFinished = number < pistis.size() && number < cards.size();
        values[column++] = isFinished ? PistiDeal::produceSpecialPointString(pistis[number], cards[number])
                                      : runningPoints(deal, seat);
    }
    return values;
}

void MasaPuanEkraniDetayliS::updateValues(Shown shown) {
    const auto table = OurPlayer::activeTable;
    const auto deal = table ? table->gameAs<PistiDeal>() : nullptr;
    if (!deal || !table->gameStarted) return;
    if (!headerRow) {
        headerRow = addRow(RowType::header);
        totalRow = addRow(RowType::total);
    }
    const auto seats = seatsByColumn(table->playerAmount);
    MItemRendererPointData::Values names;
    std::ranges::transform(seats, names.begin(),
                           [&](int seat) { return table->InActiveTurnNameOfPlayer(seat); });
    headerRow->setData("#", names, seats.size());

    const std::size_t finished = deal->gamePistiPointsHistory[0].size();
    const std::size_t wanted = finished + (shown == Shown::withRunningDeal && deal->isRunning() ? 1 : 0);
    while (pointRows.size() < wanted) {
        pointRows.push_back(addRow(RowType::point));
        scrollContainer->content().toTop(totalRow.get());
    }
    while (pointRows.size() > wanted) {
        pointRows.back()->dispose();
        pointRows.pop_back();
    }
    for (std::size_t number = 0; number < wanted; ++number)
        pointRows[number]->setData(std::to_string(number + 1), pointsOf(*deal, number, table->playerAmount),
                                   seats.size());
    totalRow->setData(
        Storage::getValue("Total"),
        {std::to_string(table->InActiveTurnTeamTotal(0)), std::to_string(table->InActiveTurnTeamTotal(1))},
        2);
    if (!isVisible()) scrollContainer->setScrollPosition(scrollContainer->greatestScrollPosition());
}
