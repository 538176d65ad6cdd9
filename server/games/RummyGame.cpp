#include "server/games/RummyGame.h"

#include <algorithm>

#include "server/World.h"
#include "server/games/RummyBot.h"

namespace server {

namespace {
constexpr std::size_t mostRounds = 15;
constexpr double nextRoundIn = 10'000;
constexpr int pointsPerStep = 10;  // `rules.end` is the number of points divided by 10
}  // namespace

int RummyGame::handSize() const { return table.taken() == 2 ? 13 : 7; }

void RummyGame::askToTake(const Fields& move) {
    const int area = move.number("area");
    if (area == stockArea) return take(isSwapped(seat) ? pileArea : stockArea);
    if (area != pileArea) throw BadPacket("takes from nowhere");

    const auto chosen = std::ranges::find(pile, move.number("set"), &Card::set);
    if (chosen == pile.end()) throw BadPacket("takes a card that is not on the pile");
    const auto count = static_cast<std::size_t>(pile.end() - chosen);
    std::optional<RummyPlay> play;
    if (count > 1 || move.number("count") > 0) {
        auto cards = handOf(seat).cards;
        cards.insert(cards.end(), chosen, pile.end());
        play = readPlay(move, cards);
        const auto isChosen = [&](const MeldedCard& card) { return card.card == *chosen; };
        if (std::ranges::none_of(play->cards, isChosen)) {
            throw BadPacket("takes several cards without laying the deepest");
        }
    }
    if (isSwapped(seat)) return take(stockArea);
    take(pileArea, count);
    if (play && !isPassedOver(seat)) lay(*play);
}

void RummyGame::askForMore(int code, const Fields& move) {
    if (code != asks::layCards.code) throw BadPacket("belongs to another game");
    if (!hasTaken) throw BadPacket("lays cards before it takes");
    const auto play = readPlay(move, handOf(seat).cards);
    if (!isPassedOver(seat)) lay(play);
}

RummyPlay RummyGame::readPlay(const Fields& move, const std::vector<Card>& cards) const {
    if (move.number("count") <= 0) throw BadPacket("lays no card");
    RummyPlay play{{}, move.number("meld"), move.flag("front")};
    for (const int set : move.numbers("card")) {
        const auto card = std::ranges::find(cards, set, &Card::set);
        const auto isLaid = [&](const MeldedCard& laid) { return laid.card.set == set; };
        if (card == cards.end() || std::ranges::any_of(play.cards, isLaid)) {
            throw BadPacket("lays a card that it does not have");
        }
        int face = card->face;
        if (card->isJoker()) {
            const bool isFirst = move.number("joker1") == set;
            if (!isFirst && move.number("joker2") != set) throw BadPacket("does not tell what a joker is");
            face = move.number(isFirst ? "as1" : "as2") & 0xFF;
            const auto meant = Card::ofFace(face);
            const bool isPlain = meant.set < 52 && meant.rank() >= 1 && meant.rank() <= Card::king;
            if (!isPlain) throw BadPacket("lays a joker as no card");
        }
        play.cards.push_back({*card, face, seat});
    }
    const bool isNew = play.meld == RummyPlay::newMeld;
    if (!isNew && (play.meld < 0 || play.meld >= static_cast<int>(melds.size()))) {
        throw BadPacket("lays cards on a meld that is not there");
    }
    const auto before = isNew ? RummyMeld{} : melds[static_cast<std::size_t>(play.meld)];
    if (!isRummyMeld(extended(before, play))) throw BadPacket("lays what is no meld");
    return play;
}

void RummyGame::lay(const RummyPlay& play) {
    const bool isNew = play.meld == RummyPlay::newMeld;
    if (isNew) melds.emplace_back();
    const auto place = isNew ? melds.size() - 1 : static_cast<std::size_t>(play.meld);
    auto& meld = melds[place];
    meld = extended(meld, play);
    auto& cards = handOf(seat).cards;
    for (const auto& card : play.cards) std::erase(cards, card.card);

    Message laid{tells::cardsLaid};
    laid.byte(seat).byte(static_cast<int>(cards.size())).byte(static_cast<int>(place));
    for (int each = 0; each < 4; ++each) laid.int16(totalOf(each));
    for (const int points : pointsIn(meld)) laid.int16(points);
    laid.byte(static_cast<int>(meld.size()));
    for (const auto& card : meld) {
        laid.byte(card.card.set).byte(card.card.face);
        if (card.card.isJoker()) laid.byte(card.face);
    }
    table.tell(laid.flag(false).byte(0));
    if (cards.empty()) endRound();
}

std::array<int, 4> RummyGame::pointsThisRound() const {
    std::array<int, 4> points{};
    for (const auto& meld : melds) {
        const auto inMeld = pointsIn(meld);
        for (std::size_t each = 0; each < points.size(); ++each) points[each] += inMeld[each];
    }
    return points;
}

int RummyGame::totalOf(int each) const {
    return handOf(each).total + pointsThisRound()[static_cast<std::size_t>(each)];
}

int RummyGame::winner() const {
    const bool inTeams = table.rules.team != 0;
    const auto score = [&](int each) {
        return handOf(each).total + (inTeams ? handOf((each + 2) % 4).total : 0);
    };
    int best = nobody;
    for (int each = 0; each < table.rules.seats; ++each) {
        const auto rank = [&](int seat) { return std::pair{score(seat), handOf(seat).total}; };
        if (isTaken(each) && (best == nobody || rank(each) > rank(best))) best = each;
    }
    for (int each = 0; each < table.rules.seats; ++each) {
        const bool isOpponent = each != best && !(inTeams && each % 2 == best % 2);
        if (isTaken(each) && isOpponent && score(each) == score(best)) return nobody;
    }
    return score(best) < table.rules.end * pointsPerStep ? nobody : best;
}

void RummyGame::endRound() {
    const int finisher = handOf(seat).cards.empty() ? seat : nobody;
    Round round{.melded = pointsThisRound()};
    for (std::size_t each = 0; each < hands.size(); ++each) {
        auto& hand = hands[each];
        for (const auto& card : hand.cards) round.penalty[each] += rummyPenalty(card);
        hand.total += round.melded[each] - round.penalty[each];
        round.left[each] = hand.cards;
    }
    rounds.push_back(std::move(round));
    melds.clear();

    const int best = winner();
    const bool isGameOver = best != nobody || rounds.size() == mostRounds;
    Message result{tells::gameResult};
    result.flag(isGameOver).byte(finisher);
    for (int each = 0; each < table.rules.seats; ++each) result.int16(handOf(each).total);
    addHistory(result);
    if (!isGameOver) {
        table.tell(result);
        return dealAgainIn(nextRoundIn);
    }
    const auto outcome =
        best == nobody ? GameRounds::stakesBack(table) : GameRounds::stakesWonBy(table, best);
    result.byte(best == nobody ? 0 : 1).byte(best);
    for (const int gold : outcome.gold) result.int32(gold);
    table.tell(result.int32(0));
    world.rounds.finished(table, outcome);
}

void RummyGame::addHistory(Message& message) const {
    message.int16(static_cast<int>(rounds.size()));
    for (const auto& round : rounds) {
        for (std::size_t each = 0; each < static_cast<std::size_t>(table.rules.seats); ++each) {
            message.int16(round.melded[each]).int16(round.penalty[each]);
        }
    }
    for (const auto& round : rounds) {
        for (const auto& cards : round.left) {
            message.byte(static_cast<int>(cards.size()));
            for (const auto& card : cards) message.byte(card.face);
        }
    }
}

void RummyGame::tellState(const Player& player, int own) const {
    Message state{tells::gameState};
    state.flag(true).byte(turn).byte(seat).byte(secondsLeft(seat));
    addTable(state, own);
    state.byte(static_cast<int>(melds.size()));
    for (const auto& meld : melds) {
        state.byte(static_cast<int>(meld.size()));
        for (const auto& card : meld) {
            state.byte(card.card.face).byte(card.card.set);
            if (card.card.isJoker()) state.byte(card.face);
            state.byte(card.owner);
        }
        for (const int points : pointsIn(meld)) state.int16(points);
    }
    addHistory(state);
    player.tell(state.append(awayPlayers(player)));
}

void RummyGame::playBot() {
    const RummyBot bot{handOf(seat).cards, melds, seat};
    if (!hasTaken) {
        const auto chosen = bot.chooseTake(pile);
        // The next step follows after a pause, so that everybody can see the take first. After a take from
        // the discard pile, however, cards are laid at once.
        startClock(seat);
        if (chosen.count == 0) return take(stockArea);
        take(pileArea, chosen.count);
        return lay(chosen.play.value());
    }
    if (const auto play = bot.choosePlay()) {
        startClock(seat);
        return lay(*play);
    }
    discard(bot.chooseDiscard());
}

}  // namespace server
