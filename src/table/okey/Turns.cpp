// Handles the server's answers to our takes and discards in Okey.
// Confirmed moves stay, all others are taken back.
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"

void MasaEkraniTableZoneOkeyS::takenByUs(WireArea area, const Tile& tile) {
    Record taken = game->waitingTake();
    if (taken) {
        const bool isFromPile = taken->isUnknownYet();
        const bool isConfirmed =
            isFromPile ? area == areaTake : area == areaDropArea && taken->tile.setIndex == tile.setIndex;
        if (isConfirmed && isFromPile) emptyTileReceivedSetIndex = tile.setIndex;
        if (!isConfirmed) {
            putBackTake(taken);
            taken = nullptr;
        }
    }
    takeIn(taken, area, tile);
}

/** Puts back the tile that we tried to take, because the server has given us a different one. */
void MasaEkraniTableZoneOkeyS::putBackTake(const Record& taken) {
    const TileWidget widget = gameLayer->widgetOf(taken);
    if (widget) widget->cancelHold();
    // A tile whose face is unknown was taken from the pile. It flies back there and disappears, because the
    // pile already has a new top tile.
    if (taken->isUnknownYet()) {
        game->remove(taken);
        if (widget) gameLayer->flyAway(widget, pilePlace);
        return;
    }
    taken->tileOfArea = std::exchange(taken->originAreaUsedAtTakeRequests, TileInfo::none);
    taken->tilePosition = TilesInPlay::noSlot;
}

void MasaEkraniTableZoneOkeyS::discarded(const Tile& tile) {
    const Table& table = *OurPlayer::activeTable;
    if (table.playSeat == table.mySeat) putBackFinish();
    TileTableZone::discarded(tile);
}

/** A finishing move that reaches the server too late leaves its tile in the middle of the table. This
 * function lets the tile fly back to our rack. */
void MasaEkraniTableZoneOkeyS::putBackFinish() {
    for (const auto& widget : gameLayer->all())
        if (widget->tileInfo && widget->tileInfo->isOnRack() && !widget->myIsButtonDown())
            gameLayer->flyHome(widget);
}
