#include "server/games/OkeyGame.h"

#include <algorithm>

#include "server/World.h"

namespace server {

namespace {
constexpr int handSize = 14;
constexpr int longGame = 100;  // turns after which discards stay where they are
}  // namespace

int OkeyGame::left() const {
    int before = seat;
    do {
        before = (before + table.rules.seats - 1) % table.rules.seats;
    } while (table.seats[static_cast<std::size_t>(before)].isFree());
    return before;
}

void OkeyGame::begin() {
    deal();
    startClock(seat);
}

void OkeyGame::deal() {
    const auto faces = shuffledOkeyFaces(std::exchange(world.nextDeal, {}), world.random);
    indicator = faces.front();
    okey = okeyAfter(indicator);

    // Who begins goes round from game to game.
    seat = table.after(table.rules.seats - 1);
    for (int game = 1; game < table.gamesPlayed; ++game) seat = table.after(seat);

    int dealt = 0;
    const auto next = [&] {
        const int set = dealt++;
        return OkeyTile{faces[static_cast<std::size_t>(dealt)], set};
    };
    int receiver = seat;
    for (int count = table.taken(); count > 0; --count, receiver = table.after(receiver)) {
        const int size = handSize + (receiver == seat ? 1 : 0);
        while (static_cast<int>(handOf(receiver).tiles.size()) < size)
            handOf(receiver).tiles.push_back(next());
    }
    while (dealt < okeyTileCount - 1) pile.push_back(next());
    std::ranges::reverse(pile);

    for (int each = 0; each < table.rules.seats; ++each) {
        const auto& place = table.seats[static_cast<std::size_t>(each)];
        if (place.isFree() || isBot(each)) continue;
        const auto& tiles = handOf(each).tiles;
        Message hand{-50};
        hand.byte(indicator).byte(static_cast<int>(tiles.size()));
        for (const auto& tile : tiles) hand.byte(tile.face).byte(tile.set);
        place.player->tell(hand.byte(seat).byte(table.rules.seconds));
    }
}

void OkeyGame::startTurn(int next) {
    seat = next;
    ++turn;
    hasTaken = false;
    if (pile.empty()) return endWithoutWinner();
    if (turn == longGame) {
        onlyPile = true;
        table.tell(Message{-59});
    }
    startClock(seat);
}

void OkeyGame::take(int area) {
    auto& from = area == pileArea ? pile : handOf(left()).discards;
    const auto tile = from.back();
    from.pop_back();
    handOf(seat).tiles.push_back(tile);
    hasTaken = true;

    const auto* taker = table.seats[static_cast<std::size_t>(seat)].player;
    Message own{-54};
    own.byte(seat).byte(area);
    Message others = own;
    if (area == discardArea) others.byte(tile.set);
    own.byte(tile.face).byte(tile.set);
    if (!isBot(seat)) taker->tell(own);
    table.tell(others, taker);
}

void OkeyGame::discard(OkeyTile tile, int missesLeft) {
    const int next = table.after(seat);
    std::erase(handOf(seat).tiles, tile);
    handOf(seat).discards.push_back(tile);
    table.tell(Message{-52}
                   .byte(0)
                   .byte(tile.face)
                   .byte(tile.set)
                   .byte(missesLeft)
                   .byte(next)
                   .byte(table.rules.seconds));
    startTurn(next);
}

void OkeyGame::playBot() {
    auto& hand = handOf(seat);
    if (!hasTaken) {
        const auto& offered = handOf(left()).discards;
        const bool fromLeft =
            !onlyPile && !offered.empty() && OkeyBot::wants(hand.tiles, offered.back(), okey);
        take(fromLeft ? discardArea : pileArea);
        // Everybody sees the take before the discard follows.
        return startClock(seat);
    }
    if (const auto found = OkeyBot::findFinish(hand.tiles, okey, hand.onlyPairs)) {
        return finish(found->dropped, found->groups);
    }
    discard(OkeyBot::chooseDiscard(hand.tiles, okey));
}

void OkeyGame::runOutOfTime() {
    if (!hasTaken) take(pileArea);
    if (const auto missesLeft = missTurn(seat)) discard(handOf(seat).tiles.back(), *missesLeft);
}

void OkeyGame::seatChangedHands(int changed) {
    if (changed == seat) startClock(seat);
}

int OkeyGame::bonusFor(bool withOkey, bool afterGoingDouble) const {
    const auto& settings = world.settings;
    const int bonus =
        (withOkey ? settings.number("o", 250) : 0) + (afterGoingDouble ? settings.number("d", 350) : 0);
    return table.rules.stake >= settings.number("s", 20'000) ? bonus * settings.number("m", 2) : bonus;
}

void OkeyGame::finish(const OkeyTile& dropped, const std::vector<OkeyGroup>& groups) {
    const bool withOkey = dropped.face == okey;
    const int bonus = bonusFor(withOkey, handOf(seat).onlyPairs);
    auto outcome = GameRounds::stakesWonBy(table, seat);
    const auto winner = static_cast<std::size_t>(seat);
    outcome.gold[winner] += bonus;
    const bool winsPot = withOkey && table.pot > 0;
    if (winsPot) outcome.gold[winner] += std::exchange(table.pot, 0);

    Message result{98};
    result.byte(1).byte(seat).byte(dropped.face).flag(withOkey).flag(isPairsHand(groups));
    for (const auto& group : groups) {
        for (const auto& tile : group.tiles) result.byte(tile.face).byte(tile.set);
    }
    result.int32(0);
    for (const int gold : outcome.gold) result.int32(gold);
    end(result.int32(bonus), outcome);
    if (winsPot) table.tell(Message{-62}.int32(0));
}

void OkeyGame::endWithoutWinner() {
    const auto outcome = GameRounds::stakesBack(table);
    Message result{98};
    result.byte(0).int32(0);
    for (const int gold : outcome.gold) result.int32(gold);
    end(result.int32(0), outcome);
}

void OkeyGame::end(const Message& result, const GameRounds::Outcome& outcome) {
    table.tell(result);
    world.rounds.finished(table, outcome);
}

void OkeyGame::tellState(const Player& player, int own) const {
    Message state{15};
    state.flag(true).byte(turn).byte(seat);
    state.byte(secondsLeft(seat));
    state.int32(0).flag(hasTaken).int16(okeyTileCount - static_cast<int>(pile.size())).byte(indicator);
    const auto addTiles = [&](const std::vector<OkeyTile>& tiles) {
        state.byte(static_cast<int>(tiles.size()));
        for (const auto& tile : tiles) state.byte(tile.face).byte(tile.set);
    };
    addTiles(handOf(own).tiles);
    for (int each = 0; each < table.rules.seats; ++each) addTiles(handOf(each).discards);

    player.tell(state.append(awayPlayers(player)).flag(handOf(own).onlyPairs));
}

}  // namespace server
