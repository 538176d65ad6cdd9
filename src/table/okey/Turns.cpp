// The server's word of our takes and discards: it confirms them, or they go back.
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

/** The server gave us another tile than the one we reached for. */
void MasaEkraniTableZoneOkeyS::putBackTake(const Record& taken) {
    const TileWidget widget = gameLayer->widgetOf(taken);
    if (widget) widget->cancelHold();
    if (taken->isUnknownYet()) {  // a new one lies on the pile already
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

/** A finishing move that came too late has left its tile in the middle of the table. */
void MasaEkraniTableZoneOkeyS::putBackFinish() {
    for (const auto& widget : gameLayer->all())
        if (widget->tileInfo && widget->tileInfo->isOnRack() && !widget->myIsButtonDown())
            gameLayer->flyHome(widget);
}
