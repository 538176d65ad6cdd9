#pragma once
#include <vector>

#include "model/TilesInPlay.h"
#include "ui/pieces/GenericTileS.h"

/**
 * Draws the tiles of the running game. What a finger holds stays where the finger is, above all others:
 * whoever moves it only changes the place to which it returns.
 */
class TilesOnTable : public Container {
public:
    using TileWidget = Ref<GenericTileS>;
    using Record = TilesInPlay::Record;
    static constexpr double flightSeconds = 0.25;

    /** Makes a widget for the tile and rests it at that place, in the zone's coordinates like all of them. */
    TileWidget lay(const Record& record, Point place);
    TileWidget widgetOf(const Record& record) const;
    void clear();

    /** Gives it a new place to rest, and lets it fly there; at once without seconds. */
    void rest(const TileWidget& widget, Point home, double seconds = flightSeconds);
    void flyHome(const TileWidget& widget, double seconds = flightSeconds);
    /** Nobody can touch or find it any more. */
    void flyAway(const TileWidget& widget, Point end, double seconds = flightSeconds);

    /** Above everything but what is held. */
    void raise(Node* child);

    const std::vector<TileWidget>& all() const { return drawableTiles; }

private:
    void fly(const TileWidget& widget, Point end, double seconds, std::function<void()> landed = {});

    std::vector<TileWidget> drawableTiles;
};
