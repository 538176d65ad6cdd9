// Players may resize the window, or change the language, in the middle of a game.
#include "model/OurPlayer.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"

Point MasaEkraniTableZoneOkeyS::placeFor(const TileInfo& info) const {
    if (info.tilePosition != TileRack::noSlot) return rack->placeOf(info.tilePosition);
    if (info.tileOfArea == TileInfo::tileOfAreaGOSTERGE) return indicatorPlace;
    if (info.tileOfArea == TileInfo::tileOfAreaTAKEAREA) return pilePlace;
    // A tile of the rack without a slot is a discard that waits for its echo.
    const Place* place = placeOfArea(info.tileOfArea);
    return centreOf(place ? *place : seats[2]);
}

void MasaEkraniTableZoneOkeyS::rebuild() {
    struct Lying {
        Tile tile;
        TileInfo info;
        bool isRequestedTake, isRequestedDrop;
    };
    std::vector<Lying> lying;
    for (const auto& widget : gameLayer->all())
        lying.push_back(
            {widget->tile, widget->tileInfo, widget == requestedDrawableTile, widget == requestedDropTile});
    chatCallouts.remember();

    disposeChildren();
    gostergeDrawableTile = emptyDrawableTile = requestedDrawableTile = requestedDropTile = {};
    addAll();
    refreshAll();

    for (const auto& [tile, info, isRequestedTake, isRequestedDrop] : lying) {
        const bool isIndicator = info.tileOfArea == TileInfo::tileOfAreaGOSTERGE;
        if (isIndicator && gostergeDrawableTile) continue;  // a finishing tile on its way
        const auto widget = layTile(tile, info.tileOfArea, placeFor(info));
        widget->tileInfo.tilePosition = info.tilePosition;
        widget->tileInfo.oldTilePositionForDropRequestReturn = info.oldTilePositionForDropRequestReturn;
        if (isIndicator) (gostergeDrawableTile = widget)->setEnabled(false);
        if (info.tileOfArea == TileInfo::tileOfAreaTAKEAREA && info.tilePosition == TileRack::noSlot)
            emptyDrawableTile = widget;
        if (isRequestedTake) requestedDrawableTile = widget;
        if (isRequestedDrop) requestedDropTile = widget;
    }
    gameLayer->raise(remainingTilesLabelLayer.get());
    refreshRemainingTiles();
    chatCallouts.showRemembered();
}
