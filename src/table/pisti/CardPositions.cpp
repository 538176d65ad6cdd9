#include "table/pisti/CardPositions.h"

#include <array>

namespace {

/** The scattered places of the pile's cards, in design units. The index is the slot of the card. */
constexpr std::array<Point, 57> offsets{
    {{7, 1},     {25, -14}, {42, 8},   {2, 23},  {15, 4},  {-10, -10}, {-5, 23},  {25, 4},   {10, -3},
     {36, 8},    {-2, 18},  {25, 10},  {43, 8},  {13, 1},  {25, 17},   {2, -4},   {11, 12},  {-26, 8},
     {-20, -24}, {2, 23},   {18, -6},  {-10, 4}, {11, 17}, {2, -4},    {36, -14}, {11, 4},   {27, 14},
     {49, -12},  {67, 10},  {43, 1},   {4, 12},  {21, 18}, {13, -2},   {-18, 12}, {-41, 23}, {-74, 7},
     {-38, -4},  {-11, 12}, {13, -12}, {33, 14}, {7, 1},   {-25, 12},  {-12, -8}, {7, 14},   {21, -1},
     {0, 8},     {-15, 18}, {-12, -8}, {36, 8},  {1, 20},  {7, -4},    {-26, 8},  {-4, -11}, {11, 8},
     {-26, 1},   {4, -8},   {50, 1}}};

constexpr Rectangle figure = [] {
    Point low = offsets[0], high = offsets[0];
    for (const Point offset : offsets) {
        low = {std::min(low.x, offset.x), std::min(low.y, offset.y)};
        high = {std::max(high.x, offset.x), std::max(high.y, offset.y)};
    }
    return Rectangle{low.x, low.y, high.x - low.x, high.y - low.y};
}();

/** Computes the x or y of a card. `share` is the card's position within the pile, from 0 to 1. The pile is
 * centred if `room` is larger than its `natural` size, and compressed if `room` is smaller. */
double placeWithin(double share, double natural, double from, double room) {
    return std::round(from + std::max(0.0, room - natural) / 2 + share * std::min(room, natural));
}

}  // namespace

Point CardPositions::getCardTargetPosition(std::size_t slot, const Rectangle& box) {
    const Point offset = offsets[slot < offsets.size() ? slot : 0];
    return {placeWithin((offset.x - figure.x) / figure.width, figure.width, box.x, box.width),
            placeWithin((offset.y - figure.y) / figure.height, figure.height, box.y, box.height)};
}
