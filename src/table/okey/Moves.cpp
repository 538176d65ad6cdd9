// Our moves in Okey: taking a tile, discarding one, and other moves that
// begin when a tile is released beside the rack.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"
#include "table/tiles/ReleaseSteps.h"

void MasaEkraniTableZoneOkeyS::sendTake(WireArea area) {
    Table& table = *OurPlayer::activeTable;
    if (isTaken()) return;
    table.lastTakeRequestAtTurn = table.currentTurn;
    Packet packet(C::packetCodeOkeyTakeTileFromArea);
    packet.putShort(table.currentTurn);
    packet.putByte(area);
    Start::logicClass->sendPacketToHost(packet);
    refreshTileGlows();
}

void MasaEkraniTableZoneOkeyS::sendDiscard(int setIndex) {
    Table& table = *OurPlayer::activeTable;
    table.lastDropRequestAtTurn = table.currentTurn;
    Packet packet(C::packetCodeOkeyDropTileAtArea);
    packet.putShort(table.currentTurn);
    packet.putByte(areaDropArea);
    packet.putByte(setIndex);
    Start::logicClass->sendPacketToHost(packet);
    refreshTileGlows();
}

bool MasaEkraniTableZoneOkeyS::play(const TileWidget& tile) {
    if (discard(tile) || finish(tile)) return true;
    showIndicatorsTwin(*tile);
    return false;
}

bool MasaEkraniTableZoneOkeyS::discard(const TileWidget& tile) {
    reached(Release::mayDiscard);
    if (!isForDiscards(*tile)) return false;
    if (!isOurTurn()) return popupTextGir("NotYTurn"), false;
    if (!isTaken()) return popupTextGir("YMustTake"), false;
    const Record info = tile->tileInfo;
    if (isDiscarded() || !info->isOnRack() || info->isTakeWaiting()) return false;
    reached(Release::discarding);
    game->discard(info);
    showTiles();
    sendDiscard(info->tile.setIndex);
    reached(Release::discarded);
    return true;
}
