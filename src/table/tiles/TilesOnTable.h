#pragma once
#include "model/TilesInPlay.h"
#include "table/PiecesOnTable.h"
#include "ui/pieces/GenericTileS.h"

/** Draws the tiles of the running game. */
class TilesOnTable : public PiecesOnTable<GenericTileS> {
public:
    using TileWidget = Widget;
    using Record = TilesInPlay::Record;
    static constexpr double flightSeconds = 0.25;

    /** Makes a widget for the tile at this place. All places are in the coordinates of the zone. */
    TileWidget lay(const Record& record, Point place);

    /** Gives the widget a new home and lets it fly there. With 0 seconds, it is moved at once. */
    void rest(const TileWidget& widget, Point home, double seconds = flightSeconds);
    void flyHome(const TileWidget& widget, double seconds = flightSeconds);
    /** Lets the widget fly to `end` and disappear. The player can't touch it any more. */
    void flyAway(const TileWidget& widget, Point end, double seconds = flightSeconds);
    /** Lets all tiles that aren't at their homes fly there, one after the other, row by row from the left. */
    void dealOut();

private:
    void fly(const TileWidget& widget, Point end, double seconds, std::function<void()> landed = {});
};
