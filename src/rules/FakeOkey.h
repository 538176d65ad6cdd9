#pragma once
#include "model/Tile.h"

/** Returns the tile as the rules treat it. A fake okey shows a sign instead of a number. It is played as an
 * ordinary tile with the colour and number of `okey`, the wild tile. */
inline Tile asPlayed(Tile tile, const Tile& okey) {
    if (tile.type != Tile::TYPE_SAHTE_OKEY) return tile;
    tile.type = okey.type;
    tile.code = okey.code;
    tile.fakeJoker = true;
    return tile;
}

/** Undoes `asPlayed`: the tile is shown as a fake okey again. */
inline Tile asShown(Tile tile) {
    if (tile.fakeJoker) tile.type = Tile::TYPE_SAHTE_OKEY;
    return tile;
}

inline bool hasKnownFace(const Tile& tile) {
    return tile.type >= Tile::TYPE_MAVI && tile.type <= Tile::TYPE_SIYAH && tile.code >= 1 && tile.code <= 13;
}
