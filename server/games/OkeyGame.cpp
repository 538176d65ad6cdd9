#include "server/games/OkeyGame.h"

#include <algorithm>

#include "server/World.h"

namespace server {

namespace {
constexpr int longGame = 100;  // from this turn on, players may take only from the pile
}  // namespace

void OkeyGame::turnBegins() {
    if (turn != longGame) return;
    onlyPile = true;
    table.tell(Message{tells::onlyPile});
}

void OkeyGame::playBot() {
    const auto& hand = handOf(seat);
    if (!hasTaken) {
        const bool fromLeft =
            !onlyPile && !offered().empty() && OkeyBot::wants(hand.tiles, offered().back(), okey);
        take(fromLeft ? discardArea : pileArea);
        // The discard follows after a pause, so that everybody can see the take first.
        return startClock(seat);
    }
    if (const auto found = OkeyBot::findFinish(hand.tiles, okey, toldBy(seat).onlyPairs)) {
        return finish(found->dropped, found->groups);
    }
    discard(OkeyBot::chooseDiscard(hand.tiles, okey));
}

int OkeyGame::bonusFor(bool withOkey, bool afterGoingDouble) const {
    const auto& settings = world.settings;
    const int bonus =
        (withOkey ? settings.number("o", 250) : 0) + (afterGoingDouble ? settings.number("d", 350) : 0);
    return table.rules.stake >= settings.number("s", 20'000) ? bonus * settings.number("m", 2) : bonus;
}

void OkeyGame::finish(const OkeyTile& dropped, const std::vector<OkeyGroup>& groups) {
    // If the winner has left and a computer player has finished the game for them, only the stakes are
    // paid. There is no bonus.
    const bool hasLeft = table.seats[static_cast<std::size_t>(seat)].botPlays;
    const bool withOkey = dropped.face == okey && !hasLeft;
    const int bonus = hasLeft ? 0 : bonusFor(withOkey, toldBy(seat).onlyPairs);
    auto outcome = GameRounds::stakesWonBy(table, seat);
    const auto winner = static_cast<std::size_t>(seat);
    outcome.gold[winner] += bonus;
    const bool winsPot = withOkey && table.pot > 0;
    if (winsPot) outcome.gold[winner] += std::exchange(table.pot, 0);

    Message result{tells::gameResult};
    result.byte(1).byte(seat).byte(dropped.face).flag(withOkey).flag(isPairsHand(groups));
    for (const auto& group : groups) {
        for (const auto& tile : group.tiles) result.byte(tile.face).byte(tile.set);
    }
    result.int32(0);
    for (const int gold : outcome.gold) result.int32(gold);
    end(result.int32(bonus), outcome);
    if (winsPot) table.tell(Message{tells::pot}.int32(0));
}

void OkeyGame::endWithoutWinner() {
    const auto outcome = GameRounds::stakesBack(table);
    Message result{tells::gameResult};
    result.byte(0).int32(0);
    for (const int gold : outcome.gold) result.int32(gold);
    end(result.int32(0), outcome);
}

void OkeyGame::end(const Message& result, const GameRounds::Outcome& outcome) {
    table.tell(result);
    world.rounds.finished(table, outcome);
}

void OkeyGame::tellState(const Player& player, int own) const {
    Message state{tells::gameState};
    state.flag(true).byte(turn).byte(seat);
    state.byte(secondsLeft(seat));
    state.int32(0).flag(hasTaken).int16(okeyTileCount - static_cast<int>(pile.size())).byte(indicator);
    addTiles(state, handOf(own).tiles);
    for (int each = 0; each < table.rules.seats; ++each) addTiles(state, handOf(each).discards);

    player.tell(state.append(awayPlayers(player)).flag(toldBy(own).onlyPairs));
}

}  // namespace server
