#include "table/tiles/TileRack.h"

#include <numeric>

void TileRack::setPlaces(Point upperRow, Point lowerRow, double distance, Size size) {
    rows[0] = upperRow;
    rows[1] = lowerRow;
    step = distance;
    tileSize = size;
}

Rectangle TileRack::slot(int number) const {
    const Point start = rows[number / shape.rowLength];
    return {start.x + number % shape.rowLength * step, start.y, tileSize.width, tileSize.height};
}

int TileRack::slotAt(Point point) const {
    for (int number = 0; number < shape.slots; ++number) {
        const Rectangle box = slot(number);
        if (point.x >= box.x && point.x <= box.x + box.width && point.y >= box.y &&
            point.y <= box.y + box.height)
            return number;
    }
    return noSlot;
}

int TileRack::findEmptyPosition() const {
    int firstFree = noSlot;
    for (int number = 0; number < shape.slots; ++number) {
        if (!isFree(number)) continue;
        if (firstFree == noSlot) firstFree = number;
        if (number + 2 < shape.slots && isFree(number + 1) && isFree(number + 2)) return number + 1;
    }
    return firstFree;
}

void TileRack::put(const TileWidget& widget, int number) {
    widget->tileInfo.tilePosition = number;
    tiles.rest(widget, placeOf(number));
}

/** Moves the unbroken run of tiles from that slot on by one slot, if it ends at a free one. */
void TileRack::shift(int from, int direction) {
    int end = from;
    while (end >= 0 && end < shape.slots && !isFree(end)) end += direction;
    if (end < 0 || end >= shape.slots) return;
    for (; end != from; end -= direction) put(tiles.inSlot(end - direction), end);
}

void TileRack::makeRoomAt(int number, MakeRoom side) {
    const int direction = side == MakeRoom::right ? 1 : -1;
    shift(number, direction);
    shift(number, -direction);
}

std::optional<std::vector<int>> TileRack::slotsFor(const std::vector<std::vector<TileWidget>>& groups,
                                                   std::size_t others, int gap) const {
    std::vector<int> slots;
    int next = 0;
    for (const auto& group : groups) {
        const int size = static_cast<int>(group.size());
        if (next < shape.rowLength && next + size > shape.rowLength) next = shape.rowLength;
        for (int tile = 0; tile < size; ++tile) slots.push_back(next++);
        if (next != shape.rowLength) next += gap;
    }
    for (; others > 0; --others) slots.push_back(next++);
    if (next > shape.slots) return {};
    return slots;
}

void TileRack::arrange(const std::vector<std::vector<TileWidget>>& groups) {
    std::vector<TileWidget> order;
    for (const auto& group : groups) order.insert(order.end(), group.begin(), group.end());
    std::vector<TileWidget> others;
    for (const auto& widget : tiles.all()) {
        const bool isGrouped = std::find(order.begin(), order.end(), widget) != order.end();
        if (widget->tileInfo.tilePosition != noSlot && !isGrouped) others.push_back(widget);
    }
    order.insert(order.end(), others.begin(), others.end());

    auto slots = slotsFor(groups, others.size(), 1);
    if (!slots) slots = slotsFor(groups, others.size(), 0);
    if (!slots) {  // every slot counts
        slots.emplace(std::min(order.size(), std::size_t(shape.slots)));
        std::iota(slots->begin(), slots->end(), 0);
    }
    for (std::size_t tile = 0; tile < slots->size(); ++tile) put(order[tile], (*slots)[tile]);
}
