#include "server/games/OkeyTiles.h"

#include <algorithm>
#include <array>
#include <set>

#include "server/games/Stacking.h"

namespace server {

int okeyAfter(int indicator) { return (indicator & 0xF0) | ((indicator & 15) % 13 + 1); }

int sizeOf(OkeyGroupKind kind) {
    constexpr std::array sizes{2, 3, 4, 5, 3, 4, 3, 4, 5, 1};
    return sizes.at(static_cast<std::size_t>(kind));
}

namespace {

/** The tile that this tile represents in a group. Nothing for an okey, which can represent any tile. */
std::optional<OkeyTile> meaning(const OkeyTile& tile, int okey) {
    if (tile.face == okey) return {};
    return asPlayed(tile, okey);
}

bool isRun(const OkeyGroup& group, int okey, int step) {
    int colour = 0;
    // The number of the first tile, computed from the other tiles if it is an okey. A 1 after
    // the 13 has the number 14.
    int first = 0;
    for (std::size_t place = 0; place < group.tiles.size(); ++place) {
        const auto tile = meaning(group.tiles[place], okey);
        if (!tile) continue;
        const bool isHighOne = tile->number() == 1 && (step < 0 || place > 0);
        const int start = (isHighOne ? 14 : tile->number()) - step * static_cast<int>(place);
        if (colour && (colour != tile->colour() || first != start)) return false;
        colour = tile->colour();
        first = start;
    }
    // A run in falling order is valid only if it begins with 1, 13, 12. The 1 has the number 14 here.
    if (step < 0 && colour && first != 14) return false;
    const int last = first + step * static_cast<int>(group.tiles.size() - 1);
    return !colour || (std::min(first, last) >= 1 && std::max(first, last) <= 14);
}

bool isSet(const OkeyGroup& group, int okey) {
    std::set<int> colours;
    std::set<int> numbers;
    std::size_t plain = 0;
    for (const auto& each : group.tiles) {
        const auto tile = meaning(each, okey);
        if (!tile) continue;
        ++plain;
        colours.insert(tile->colour());
        numbers.insert(tile->number());
    }
    return numbers.size() <= 1 && colours.size() == plain;
}

bool isPair(const OkeyGroup& group, int okey) {
    const auto first = meaning(group.tiles[0], okey);
    const auto second = meaning(group.tiles[1], okey);
    return !first || !second || first->face == second->face;
}

}  // namespace

bool isGroup(const OkeyGroup& group, int okey) {
    if (static_cast<int>(group.tiles.size()) != sizeOf(group.kind)) return false;
    switch (group.kind) {
        case OkeyGroupKind::pair:
            return isPair(group, okey);
        case OkeyGroupKind::run3:
        case OkeyGroupKind::run4:
        case OkeyGroupKind::run5:
            return isRun(group, okey, 1);
        case OkeyGroupKind::set3:
        case OkeyGroupKind::set4:
            return isSet(group, okey);
        case OkeyGroupKind::fallingRun3:
        case OkeyGroupKind::fallingRun4:
        case OkeyGroupKind::fallingRun5:
            return isRun(group, okey, -1);
        case OkeyGroupKind::unusedOkey:
            return group.tiles[0].face == okey;
    }
    return false;
}

bool isPairsHand(const std::vector<OkeyGroup>& groups) {
    return std::ranges::any_of(groups, [](const auto& group) { return group.kind == OkeyGroupKind::pair; });
}

bool isFinished(const std::vector<OkeyGroup>& groups, int okey, bool onlyPairs) {
    const bool hasPairs = isPairsHand(groups);
    const bool hasOthers = std::ranges::any_of(groups, [](const auto& group) {
        return group.kind != OkeyGroupKind::pair && group.kind != OkeyGroupKind::unusedOkey;
    });
    if ((hasPairs && hasOthers) || (onlyPairs && !hasPairs)) return false;
    return std::ranges::all_of(groups, [&](const auto& group) { return isGroup(group, okey); });
}

std::vector<int> shuffledOkeyFaces(const std::vector<int>& told, Random& random) {
    std::vector<int> all{fakeOkey, fakeOkey};
    for (const int colour : {0x50, 0x40, 0x30, 0x20}) {
        for (int number = 1; number <= 13; ++number) all.insert(all.end(), 2, colour | number);
    }
    auto faces = shuffledFaces(std::move(all), told, random);
    // The first tile is the indicator, which determines the okey. The indicator can't be a fake okey, so it
    // changes places with another tile.
    if (faces.front() == fakeOkey) {
        std::iter_swap(faces.begin(), std::ranges::find_if(faces, [](int face) { return face != fakeOkey; }));
    }
    return faces;
}

}  // namespace server
