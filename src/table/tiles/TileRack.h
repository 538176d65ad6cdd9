#pragma once
#include <optional>

#include "table/tiles/TilesOnTable.h"

/**
 * Our rack: two rows of slots, and the tiles that stand in them. For shifting it is one line; only an
 * arrangement minds where the row ends.
 */
class TileRack {
public:
    using TileWidget = TilesOnTable::TileWidget;
    static constexpr int noSlot = -1;

    struct Shape {
        int slots;
        int rowLength;
    };
    TileRack(TilesOnTable& tiles, Shape shape) : tiles(tiles), shape(shape) {}

    /** Pixels: where the rows begin, how far one slot is from the next, and how large a tile is. */
    void setPlaces(Point upperRow, Point lowerRow, double step, Size tileSize);
    int slotCount() const { return shape.slots; }
    Rectangle slot(int number) const;
    Point placeOf(int number) const { return {slot(number).x, slot(number).y}; }
    /** The first slot at that point. */
    int slotAt(Point point) const;

    bool isFree(int number) const { return !tiles.inSlot(number); }
    /** For a new tile: if possible one with room on both sides. */
    int findEmptyPosition() const;

    /** The tile now belongs there, and flies there unless a finger holds it. */
    void put(const TileWidget& widget, int number);
    /** Where several tiles stand side by side they make room to that side, or else to the other. */
    enum class MakeRoom { right, left };
    void makeRoomAt(int number, MakeRoom side);

    /** Group after group from the first slot, a free slot behind each, none across the end of a row; then all
     * other tiles. */
    void arrange(const std::vector<std::vector<TileWidget>>& groups);

private:
    void shift(int from, int step);
    std::optional<std::vector<int>> slotsFor(const std::vector<std::vector<TileWidget>>& groups,
                                             std::size_t others, int gap) const;

    TilesOnTable& tiles;
    Shape shape;
    Point rows[2];
    double step = 0;
    Size tileSize;
};
