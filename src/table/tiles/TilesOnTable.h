#pragma once
#include <vector>

#include "ui/pieces/GenericTileS.h"

/**
 * Every tile on a table of Okey or 101, wherever it lies, in the order in which they came; a discard goes to
 * the end, so that the last tile of a pile is the one on top. What a finger holds stays where the finger is,
 * above all others: whoever moves it only changes the place to which it returns.
 */
class TilesOnTable : public Container {
public:
    using TileWidget = Ref<GenericTileS>;
    static constexpr double flightSeconds = 0.25;

    /** Makes a tile and rests it at that place, which is in pixels like all of them. */
    TileWidget lay(const Tile& tile, int area, Point place);
    /** Ends it, also when a finger holds it. */
    void take(const TileWidget& widget);
    void clear();

    /** Gives it a new place to rest, and lets it fly there. */
    void rest(const TileWidget& widget, Point home, double seconds = flightSeconds);
    void flyHome(const TileWidget& widget, double seconds = flightSeconds);
    /** Nobody can touch or find it any more. */
    void flyAway(const TileWidget& widget, Point end, double seconds = flightSeconds);
    static Point homeOf(const GenericTileS& widget) {
        return {widget.tileInfo.tileOriginalPositionX, widget.tileInfo.tileOriginalPositionY};
    }

    /** Above everything but what is held. */
    void raise(Node* child);
    void makeNewest(const TileWidget& widget);

    /** By the server's number. Face-down tiles have none. */
    TileWidget withSet(int setIndex) const;
    TileWidget inSlot(int slot) const;
    std::vector<Tile> inArea(int area) const;

    const std::vector<TileWidget>& all() const { return drawableTiles; }
    bool isEmpty() const { return drawableTiles.empty(); }

private:
    void fly(const TileWidget& widget, Point end, double seconds, std::function<void()> landed = {});

    std::vector<TileWidget> drawableTiles;
};
