// Checks the requests of players in a game of Okey and carries them out.
#include <algorithm>

#include "server/World.h"
#include "server/games/OkeyGame.h"

namespace server {

namespace {
auto findSet(std::vector<OkeyTile>& tiles, int set) { return std::ranges::find(tiles, set, &OkeyTile::set); }
}  // namespace

void OkeyGame::move(int asking, int code, const Fields& move) {
    if (code == asks::playForPairs.code) return goDouble(asking);
    if (code == asks::showIndicator.code) return showIndicator(asking);
    TileGame::move(asking, code, move);
}

void OkeyGame::moveInTurn(int code, const Fields& move) {
    switch (code) {
        case asks::takeTile.code:
            return askToTake(move.number("area"));
        case asks::discardTile.code:
            return askToDiscard(move.number("set"));
        case asks::finishOkey.code:
            return askToFinish(move);
        default:
            throw BadPacket("belongs to another game");
    }
}

void OkeyGame::askToTake(int area) {
    if (hasTaken) throw BadPacket("takes a second tile");
    if (area != pileArea && (area != discardArea || offered().empty())) throw BadPacket("takes from nowhere");
    if (isSwapped(seat)) area = area == pileArea && !offered().empty() ? discardArea : pileArea;
    take(onlyPile ? pileArea : area);
}

void OkeyGame::askToDiscard(int set) {
    auto& hand = handOf(seat);
    const auto tile = findSet(hand.tiles, set);
    if (!hasTaken) throw BadPacket("discards before it takes");
    if (tile == hand.tiles.end()) throw BadPacket("discards a tile of somebody else");
    if (!isSwapped(seat)) return discard(*tile);
    discard(tile == hand.tiles.begin() ? hand.tiles.back() : hand.tiles.front());
}

void OkeyGame::askToFinish(const Fields& move) {
    if (!hasTaken) throw BadPacket("finishes before it takes");
    auto rest = handOf(seat).tiles;
    const auto pick = [&](int set) {
        const auto tile = findSet(rest, set);
        if (tile == rest.end()) throw BadPacket("finishes with a tile of somebody else");
        const auto picked = *tile;
        rest.erase(tile);
        return picked;
    };
    const auto dropped = pick(move.number("drop"));
    const auto sets = move.numbers("set");
    auto next = sets.begin();
    std::vector<OkeyGroup> groups;
    for (const int type : move.numbers("type")) {
        if (type < 0 || type > static_cast<int>(OkeyGroupKind::unusedOkey))
            throw BadPacket("has an unknown group");
        OkeyGroup group{static_cast<OkeyGroupKind>(type), {}};
        for (int count = sizeOf(group.kind); count > 0; --count) {
            if (next == sets.end()) throw BadPacket("has more groups than tiles");
            group.tiles.push_back(pick(*next++));
        }
        groups.push_back(std::move(group));
    }
    if (!rest.empty() || !isFinished(groups, okey, toldBy(seat).onlyPairs))
        throw BadPacket("is no finished hand");
    finish(dropped, groups);
}

void OkeyGame::goDouble(int asking) {
    if (std::exchange(toldBy(asking).onlyPairs, true)) return;
    table.tell(Message{tells::playsForPairs}.byte(asking));
}

void OkeyGame::showIndicator(int asking) {
    const auto& hand = handOf(asking);
    const bool isFirstTurn = asking == seat && hand.discards.empty() && turn <= table.taken();
    const bool isInTime = isFirstTurn && (turn == 1 || !hasTaken);
    if (!isInTime || toldBy(asking).showedIndicator) return;
    if (std::ranges::find(hand.tiles, indicator, &OkeyTile::face) == hand.tiles.end()) {
        throw BadPacket("shows a tile that it does not have");
    }
    toldBy(asking).showedIndicator = true;
    const int gold = world.settings.number("f", 0);
    table.tell(Message{tells::indicatorShown}.byte(asking).int32(gold));
    world.pay(*table.seats[static_cast<std::size_t>(asking)].player, gold);
}

}  // namespace server
