#include "table/pisti/MasaPuanDurumPaneli.h"

#include "assets/Assets.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/pisti/Columns.h"
#include "texts/Storage.h"

void MasaPuanDurumPaneli::resizeNow(PanelSize size, int playerAmount) {
    if (playerAmount == asBefore) playerAmount = adjustedForPlayerAmount;
    if (currentPanelSize == size && adjustedForPlayerAmount == playerAmount) return;
    currentPanelSize = size;
    adjustedForPlayerAmount = playerAmount;
    if (size == PanelSize::smallPanel)
        setLook({getTex(Assets::ubea_purple), {60, 40}, 12, 15});
    else
        setLook({getTex(Assets::ubea), {150, 40}, 12, 13}, playerAmount == 2 ? 1 : 2);
    updateValues();
}

void MasaPuanDurumPaneli::updateValues() {
    const auto table = OurPlayer::activeTable;
    const auto deal = table ? table->gameAs<PistiDeal>() : nullptr;
    if (!deal || !table->gameStarted || !currentPanelSize) return;
    resizeNow(*currentPanelSize, table->playerAmount);
    if (*currentPanelSize == PanelSize::smallPanel) {
        const int ours = Table::whichTeamSeatIn(table->mySeat);
        return write(Storage::getValue("End") + " " + std::to_string(table->endPoint),
                     std::to_string(table->InActiveTurnTeamTotal(ours)) + " - " +
                         std::to_string(table->InActiveTurnTeamTotal(1 - ours)));
    }
    const auto seats = seatsByColumn(table->playerAmount);
    const std::size_t shown = seats.size() / 2;
    const std::size_t first = panelPlacement == Placement::leftPanelPlacement ? 0 : shown;
    for (std::size_t column = 0; column < shown; ++column) {
        const int seat = seats[first + column];
        write(table->InActiveTurnNameOfPlayer(seat), runningPoints(*deal, seat), column);
    }
}
