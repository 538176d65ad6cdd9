#include "server/games/GinGame.h"

#include <algorithm>

#include "server/World.h"
#include "server/games/GinBot.h"

namespace server {

namespace {

enum Mode { plain = 1, onlyGin = 2, byOpenCard = 3 };
constexpr int usualKnockLimit = 10;

constexpr int undercutBonus = 25;
constexpr int ginBonus = 25;
constexpr int bigGinBonus = 31;

constexpr double nextRoundIn = 20'000;  // clients need time to show the result card by card
constexpr double nextRoundWithoutResultIn = 4'000;

void addFaces(Message& message, const std::vector<Card>& cards) {
    message.byte(static_cast<int>(cards.size()));
    for (const auto& card : cards) message.byte(card.face);
}

void addLayout(Message& message, const GinLayout& layout) {
    message.byte(static_cast<int>(layout.melds.size()));
    for (const auto& meld : layout.melds) addFaces(message, meld);
    addFaces(message, layout.rest);
}

}  // namespace

void GinGame::roundBegins() {
    passes = 0;
    knockLimit = table.rules.mode == onlyGin      ? 0
                 : table.rules.mode == byOpenCard ? ginValue(pile.back())
                                                  : usualKnockLimit;
}

void GinGame::move(int asking, int code, const Fields& move) {
    if (code != asks::pass.code) return CardGame::move(asking, code, move);
    // The packet doesn't contain the number of the turn. If the player can't pass now, the packet has arrived
    // too late and is ignored.
    if (!isPassingRound() || asking != seat) return;
    forgiveMisses(seat);
    pass();
}

void GinGame::pass(int missesLeft) {
    const int next = table.after(seat);
    ++passes;
    table.tell(Message{tells::passed}.byte(missesLeft).byte(next).byte(table.rules.seconds));
    startTurn(next);
}

void GinGame::askToTake(const Fields& move) {
    const int area = move.number("area");
    if (area != stockArea && area != pileArea) throw BadPacket("takes from nowhere");
    if (area == stockArea && isPassingRound()) throw BadPacket("takes from the stock before both passed");
    if (area == pileArea && (move.number("set") != pile.back().set || move.number("count") != 0)) {
        throw BadPacket("takes more than the open card");
    }
    if (!isSwapped(seat)) return take(area);
    if (isPassingRound()) return pass();
    take(area == stockArea ? pileArea : stockArea);
}

void GinGame::askForMore(int code, const Fields& move) {
    if (code != asks::finishGin.code) throw BadPacket("belongs to another game");
    if (!hasTaken) throw BadPacket("finishes before it takes");

    GinLayout own{{}, handOf(seat).cards};
    const auto sets = move.numbers("set");
    auto next = sets.begin();
    for (const int size : move.numbers("cards")) {
        GinMeld meld;
        for (int card = 0; card < size; ++card) {
            meld.push_back(ownCard(*next++));
            if (std::erase(own.rest, meld.back()) == 0) throw BadPacket("melds a card twice");
        }
        if (!isGinMeld(meld)) throw BadPacket("finishes with what is no meld");
        own.melds.push_back(std::move(meld));
    }
    const auto dropped = ownCard(move.number("drop"));
    if (!own.rest.empty() && std::erase(own.rest, dropped) == 0) throw BadPacket("drops a melded card");
    if (own.deadwood() != move.number("deadwood")) throw BadPacket("counts its deadwood wrongly");
    if (own.deadwood() > knockLimit) throw BadPacket("finishes with too much deadwood");
    finish(dropped, own);
}

void GinGame::count(int Player::*deeds, int of) const {
    const auto& place = table.seats[static_cast<std::size_t>(of)];
    if (!place.botPlays) ++(place.player->*deeds);
}

void GinGame::finish(const Card& dropped, const GinLayout& own) {
    const int other = table.after(seat);
    const int deadwood = own.deadwood();
    const bool isKnock = deadwood > 0;
    const auto inMelds = [&](const GinMeld& meld) { return std::ranges::find(meld, dropped) != meld.end(); };
    const bool isBig = std::ranges::any_of(own.melds, inMelds);
    const auto& cards = handOf(other).cards;
    const auto defence = isKnock ? bestDefence(cards, own.melds) : GinDefence{bestLayout(cards), {}, 0};

    Message result{tells::gameResult};
    result.byte(seat).flag(isKnock).flag(!isKnock && !isBig).flag(isBig);
    addLayout(result, own);
    result.byte(dropped.face);
    addLayout(result, defence.layout);
    if (!isKnock) {
        const int bonus = isBig ? bigGinBonus : ginBonus;
        const int points = defence.layout.deadwood();
        count(&Player::gins, seat);
        result.byte(bonus).int16(points);
        return settle(result, seat, points + bonus, nextRoundIn);
    }
    for (const auto& each : defence.layOffs) {
        result.byte(1).byte(each.card.face).byte(each.meld).flag(each.atEnd);
    }
    const bool isWon = deadwood < defence.deadwood;
    result.byte(0).int16(deadwood).int16(0).int16(defence.deadwood).flag(isWon).int16(0);
    count(&Player::knocks, seat);
    if (isWon) return settle(result, seat, defence.deadwood - deadwood, nextRoundIn);
    count(&Player::undercuts, other);
    result.byte(undercutBonus);
    settle(result, other, deadwood - defence.deadwood + undercutBonus, nextRoundIn);
}

void GinGame::endRound() {
    Message result{tells::gameResult};
    result.byte(nobody).flag(false).flag(false).flag(false);
    settle(result, nobody, 0, nextRoundWithoutResultIn);
}

void GinGame::settle(Message& result, int winner, int points, double nextIn) {
    if (winner != nobody) handOf(winner).total += points;
    const bool isGameOver = winner != nobody && handOf(winner).total >= table.rules.end;
    result.flag(isGameOver);
    for (int each = 0; each < table.rules.seats; ++each) result.int16(handOf(each).total);
    if (!isGameOver) {
        table.tell(result);
        return dealAgainIn(nextIn);
    }
    const auto outcome = GameRounds::stakesWonBy(table, winner);
    result.byte(1).byte(winner);
    for (const int gold : outcome.gold) result.int32(gold);
    table.tell(result.int32(0));
    world.rounds.finished(table, outcome);
}

void GinGame::tellState(const Player& player, int own) const {
    Message state{tells::gameState};
    state.flag(true).byte(turn).byte(seat).byte(secondsLeft(seat)).byte(knockLimit).flag(isPassingRound());
    state.flag(table.saloon.kind == Saloon::Kind::quick);
    addTable(state, own);
    player.tell(state.append(awayPlayers(player)));
}

void GinGame::playBot() {
    const auto& cards = handOf(seat).cards;
    if (!hasTaken) {
        const bool fromPile = GinBot::wants(cards, pile.back(), knockLimit);
        if (isPassingRound() && !fromPile) return pass();
        take(fromPile ? pileArea : stockArea);
        // The discard follows after a pause, so that everybody can see the take first.
        return startClock(seat);
    }
    if (const auto found = GinBot::findFinish(cards, knockLimit))
        return finish(found->dropped, found->layout);
    discard(GinBot::chooseDiscard(cards));
}

void GinGame::runOutOfTime() {
    if (!isPassingRound()) return CardGame::runOutOfTime();
    if (const auto missesLeft = missTurn(seat)) pass(*missesLeft);
}

}  // namespace server
