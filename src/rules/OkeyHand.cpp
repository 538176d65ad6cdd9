#include "rules/OkeyHand.h"

#include "rules/FakeOkey.h"

OkeyHand::OkeyHand(const std::vector<Tile>& hand, const Tile& okey) {
    // Okeys are used from the end of `okeys`. The hand is read backwards, so that its first okey
    // is used first.
    for (auto tile = hand.rbegin(); tile != hand.rend(); ++tile) {
        const bool isOkey = tile->hasFaceOf(okey) && okeys.size() < 2;
        const Tile played = asPlayed(*tile, okey);
        if (!hasKnownFace(played) || tiles.size() + okeys.size() == mostTiles)
            whole = false;
        else
            (isOkey ? okeys : tiles).push_back(played);
    }
    std::reverse(tiles.begin(), tiles.end());
    sortByNumber();
    for (std::size_t index = 0; index < tiles.size(); ++index) {
        ofColor[tiles[index].type] |= 1u << index;
        ofNumber[tiles[index].code] |= 1u << index;
    }
}

/** This must stay a selection sort. It decides the order of tiles with equal numbers, and the groups that the
 * client sends to the server depend on that order. */
void OkeyHand::sortByNumber() {
    for (auto place = tiles.begin(); place != tiles.end(); ++place)
        std::iter_swap(place, std::min_element(place, tiles.end(),
                                               [](const Tile& a, const Tile& b) { return a.code < b.code; }));
}

Tile OkeyHand::tileOf(int member) const {
    return asShown(member >= firstOkey ? okeys[member - firstOkey] : tiles[member]);
}

bool OkeyHand::takePair(Rest& rest, Group& pair) const {
    const int first = std::countr_zero(rest.tiles);
    rest.tiles &= ~(1u << first);
    pair = {.kind = OkeyGroup::Double2, .size = 1, .members = {static_cast<std::int8_t>(first)}};
    const Tile& tile = tiles[first];
    return add(ofColor[tile.type] & ofNumber[tile.code], tile.code, rest, pair);
}

OkeyHand::Group OkeyHand::takeUnusedOkey(Rest& rest) {
    return {.kind = OkeyGroup::UnusedJoker1,
            .size = 1,
            .members = {static_cast<std::int8_t>(firstOkey + --rest.okeys)}};
}
