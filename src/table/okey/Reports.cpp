// Describes our hand for error reports. Tools read these texts, so their format must not change.
#include <fmt/format.h>

#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/okey/MasaEkraniTableZoneOkeyS.h"

namespace {

constexpr double longOrderMillis = 1000;

std::string described(const Tile& tile) {
    return fmt::format(" {} setIndex:{}", tile.getAsText(), tile.setIndex);
}

}  // namespace

std::string MasaEkraniTableZoneOkeyS::getPlayerTilesAsString(const std::vector<Tile>& tiles) const {
    const Record requestedDropTile = game->waitingDiscard(), requestedDrawableTile = game->waitingTake();
    std::string text = fmt::format("Player Tiles: tilesBeforeOrdering:{} tiles\n", tiles.size());
    for (int index = 0; const Tile& tile : tiles) {
        text += fmt::format("{}  isTileNull:false{}", index++, described(tile));
        if (requestedDropTile && requestedDropTile->tile.setIndex == tile.setIndex)
            text += " [Requested Drop Tile]";
        text += "\n";
    }
    text += fmt::format("isRequestedDropTileNull:{}", !requestedDropTile);
    if (requestedDropTile) text += described(requestedDropTile->tile);
    text += fmt::format("\nisRequestedDrawableTileNull:{}", !requestedDrawableTile);
    if (requestedDrawableTile)
        text += fmt::format(" isRequestedDrawableTileEmpty:{}{}", requestedDrawableTile->tile.closedTile,
                            described(requestedDrawableTile->tile));
    return text + "\n***";
}

/** Sends an error report if sorting took very long, or if the rack looks wrong while another player plays. */
void MasaEkraniTableZoneOkeyS::reportOddOrder(double elapsedMillis, const std::vector<Tile>& before) const {
    const auto report = [&](const std::string& headline) {
        Start::handleThisError(nullptr, "",
                               headline + getDrawableTilesAsString() + getPlayerTilesAsString(before));
    };
    if (elapsedMillis > longOrderMillis) report(fmt::format("LONG ORDER time:{:.0f}", elapsedMillis));

    const Table& table = *OurPlayer::activeTable;
    if (table.mySeat == table.playSeat) return;
    const auto onRack =
        std::ranges::count_if(game->all(), [](const Record& record) { return record->isOnRack(); });
    if (game->waitingDiscard() || game->waitingTake() || onRack != tilesPerHand)
        report(fmt::format("EXTRA TILE AT OUR HAND foundTilesAtIstaka:{}", onRack));
}
