// Our finger on the tiles: what may be picked up, and what letting go of a tile means at each place.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "session/ErrorReports.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"
#include "texts/Storage.h"

namespace {

constexpr double doubleTapMillis = 250, tapMillis = 200;
constexpr double tapPixels = 10;

/** How far the latest release came; error reports tell it. */
enum ReleaseStep {
    begun = 0,
    held = 10,
    atTable = 40,
    mayPlace = 50,
    searching = 55,
    slotFound = 60,
    placed = 100,
    atDiscards = 105,
    discardSent = 120,
    atFinish = 130,
    atIndicator = 200,
    done = 300
};
void reached(ReleaseStep step) { ErrorReports::lastDrawableTileInputUpPosition = step; }

Point centre(const GenericTileS& tile) {
    return tile.position() + Point{tile.width() / 2, tile.height() / 2};
}

}  // namespace

bool MasaEkraniTableZoneOkeyS::isOurTurn() {
    const auto& table = OurPlayer::activeTable;
    return table && table->turnActive && table->mySeat == table->playSeat;
}
bool MasaEkraniTableZoneOkeyS::isTaken() {
    return OurPlayer::activeTable->lastTakeRequestAtTurn == OurPlayer::activeTable->currentTurn;
}
bool MasaEkraniTableZoneOkeyS::isDiscarded() {
    return OurPlayer::activeTable->lastDropRequestAtTurn == OurPlayer::activeTable->currentTurn;
}
bool MasaEkraniTableZoneOkeyS::isPileJustPressed() const {
    constexpr double impatienceMillis = 2500;
    return Tools::getTimeInMillis() - emptyTileClickingMillis < impatienceMillis;
}
void MasaEkraniTableZoneOkeyS::popupTextGir(const char* key) {
    LogicClass::mainClass->makeNotificationZoneVisible(Storage::getValue(key));
}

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
    if (isDiscarded()) return;
    table.lastDropRequestAtTurn = table.currentTurn;
    Packet packet(C::packetCodeOkeyDropTileAtArea);
    packet.putShort(table.currentTurn);
    packet.putByte(areaDropArea);
    packet.putByte(setIndex);
    Start::logicClass->sendPacketToHost(packet);
    refreshTileGlows();
}

MasaEkraniTableZoneOkeyS::TileWidget MasaEkraniTableZoneOkeyS::layTile(const Tile& tile, int area,
                                                                       Point place) {
    const auto widget = gameLayer->lay(tile.closedTile ? tile : withOkeyMark(tile), area, place);
    widget->on(GenericTileS::EventStateChange, this, &MasaEkraniTableZoneOkeyS::drawableTileInputChange);
    return widget;
}

void MasaEkraniTableZoneOkeyS::drawableTileInputChange(Event& event) {
    GenericTileS& tile = *event.from<GenericTileS>();
    tile.currentState() == GenericTileS::STATE_DOWN ? drawableTileInputDown(tile) : drawableTileInputUp(tile);
}

bool MasaEkraniTableZoneOkeyS::mayBeHeld(const GenericTileS& tile) {
    const auto table = OurPlayer::activeTable;
    if (!table || table->mySeat == -1) return false;
    const int area = tile.tileInfo.tileOfArea;
    if (area == TileInfo::tileOfAreaISTAKA) return true;
    const bool isOfPile = area == TileInfo::tileOfAreaTAKEAREA;
    if (!isOfPile && area != leftDiscardArea()) return false;
    if (!isOurTurn()) {
        popupTextGir("NotYTurn");
        return false;
    }
    if (!isTaken()) return true;
    if (!isDiscarded() && !(isOfPile && isPileJustPressed())) popupTextGir("YMustDiscard");
    return false;
}

void MasaEkraniTableZoneOkeyS::drawableTileInputDown(GenericTileS& tile) {
    if (!mayBeHeld(tile)) return tile.cancelHold();
    removeTweens(&tile);  // from now on it follows the finger
    if (emptyDrawableTile == &tile) takeFromPile(&tile);
    tile.lastMouseDown = Tools::getTimeInMillis();
    pressedTileX = tile.x();
    tile.setMyIsButtonDown(true);
    gameLayer->raise(&tile);
}

/** Already the press takes: until we know the face, the tile has a slot and lies face down. */
void MasaEkraniTableZoneOkeyS::takeFromPile(const TileWidget& tile) {
    layPileTop();
    emptyTileClickingMillis = Tools::getTimeInMillis();
    const int slot = rack->findEmptyPosition();
    tile->tileInfo.tilePosition = slot;
    tile->tileInfo.tileOriginalPositionX = rack->placeOf(slot).x;
    tile->tileInfo.tileOriginalPositionY = rack->placeOf(slot).y;
    requestedDrawableTile = tile;
    sendTake(areaTake);
}

void MasaEkraniTableZoneOkeyS::drawableTileInputUp(GenericTileS& tile) {
    reached(begun);
    // Refused, or let go by the program: that moves nothing.
    if (!tile.myIsButtonDown()) return gameLayer->flyHome(&tile);
    reached(held);
    const double now = Tools::getTimeInMillis();
    const int area = tile.tileInfo.tileOfArea;
    const bool isDiscard = area != TileInfo::tileOfAreaISTAKA && area != TileInfo::tileOfAreaTAKEAREA;
    const bool isTap =
        now - tile.lastMouseUp < doubleTapMillis ||
        (isDiscard && now - tile.lastMouseDown < tapMillis && std::abs(tile.x() - pressedTileX) < tapPixels);
    tile.lastMouseUp = now;
    tile.cancelHold();
    if (!OurPlayer::activeTable) return;
    reached(atTable);

    // Only one of the discards can be taken, and only in our turn.
    const bool isLate = isDiscard && (!isOurTurn() || (isTaken() && requestedDrawableTile != &tile));
    reached(mayPlace);
    const bool isPlaced = !isLate && (placeOnRack(&tile, isTap) || discard(&tile) || finish(&tile));
    if (!isLate && !isPlaced) showIndicatorsTwin(tile);
    reached(done);
    if (!isPlaced) gameLayer->flyHome(&tile);
}

bool MasaEkraniTableZoneOkeyS::placeOnRack(const TileWidget& tile, bool isTap) {
    reached(searching);
    TileInfo& info = tile->tileInfo;
    int slot = rack->slotAt(centre(*tile));
    if (isTap && info.tileOfArea != TileInfo::tileOfAreaISTAKA)
        slot = info.tilePosition != TileRack::noSlot ? info.tilePosition : rack->findEmptyPosition();
    if (slot == TileRack::noSlot) return false;
    reached(slotFound);
    if (slot != info.tilePosition) {
        info.tilePosition = TileRack::noSlot;
        const Rectangle box = rack->slot(slot);
        const bool isLeftHalf = centre(*tile).x < box.x + box.width / 2;
        rack->makeRoomAt(slot, isLeftHalf ? TileRack::MakeRoom::right : TileRack::MakeRoom::left);
    }
    rack->put(tile, slot);
    if (info.tileOfArea != TileInfo::tileOfAreaISTAKA && info.tileOfArea != TileInfo::tileOfAreaTAKEAREA) {
        requestedDrawableTile = tile;
        sendTake(areaDropArea);
    }
    reached(placed);
    return true;
}

bool MasaEkraniTableZoneOkeyS::isOver(const Node* target, const GenericTileS& tile) const {
    if (!target) return false;
    const Rectangle box = target->box();
    const Point point = centre(tile);
    return point.x >= box.x && point.x <= box.x + box.width && point.y >= box.y &&
           point.y <= box.y + box.height;
}

bool MasaEkraniTableZoneOkeyS::discard(const TileWidget& tile) {
    reached(atDiscards);
    const Place& ours = seats[2];
    if (!isOver(ours.discards.get(), *tile)) return false;
    if (!isOurTurn()) return popupTextGir("NotYTurn"), false;
    if (!isTaken()) return popupTextGir("YMustTake"), false;
    TileInfo& info = tile->tileInfo;
    if (isDiscarded() || info.tileOfArea != TileInfo::tileOfAreaISTAKA) return false;

    requestedDropTile = tile;
    info.oldTilePositionForDropRequestReturn = std::exchange(info.tilePosition, TileRack::noSlot);
    gameLayer->rest(tile, centreOf(ours));
    sendDiscard(tile->tile.setIndex);
    reached(discardSent);
    return true;
}
