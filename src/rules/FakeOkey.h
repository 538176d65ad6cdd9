#pragma once
#include "model/Tile.h"

/** A tile as the rules see it: the fake okey is a plain tile with the okey's colour and number. */
inline Tile asPlayed(Tile tile, const Tile& okey) {
    if (tile.type != Tile::TYPE_SAHTE_OKEY) return tile;
    tile.type = okey.type;
    tile.code = okey.code;
    tile.fakeJoker = true;
    return tile;
}

/** The same tile as the player sees it again. */
inline Tile asShown(Tile tile) {
    if (tile.fakeJoker) tile.type = Tile::TYPE_SAHTE_OKEY;
    return tile;
}

inline bool hasKnownFace(const Tile& tile) {
    return tile.type >= Tile::TYPE_MAVI && tile.type <= Tile::TYPE_SIYAH && tile.code >= 1 && tile.code <= 13;
}
