// Describes the tiles on the table for error reports. Tools read
// these texts, so their format must not change.
#include <fmt/format.h>

#include "model/OurPlayer.h"
#include "model/Table.h"
#include "table/tiles/TileTableZone.h"

std::string TileTableZone::getDrawableTilesAsString() const {
    std::string text;
    for (int index = 0; const Record& record : game->all())
        text += fmt::format(
            "\n{}  isDrawableTileNull:false isTileNull:false {} setIndex:{} isTileInfoNull:false "
            "tilePosition:{} tileOfArea:{}",
            index++, record->tile.getAsText(), record->tile.setIndex, record->tilePosition,
            record->tileOfArea);
    return text + "\n***\n";
}

void TileTableZone::throwWithTiles(const std::exception& error, const char* reader, int step,
                                   const std::string& details) const {
    throw std::runtime_error(fmt::format(
        "{}\nError at {} positionDebug:{}\n OurPlayer.activeTable.currentTurn:{}{}{}\n***\n", error.what(),
        reader, step, OurPlayer::activeTable ? OurPlayer::activeTable->currentTurn : -1, details,
        getDrawableTilesAsString()));
}
