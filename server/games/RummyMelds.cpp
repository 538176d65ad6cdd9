#include "server/games/RummyMelds.h"

#include <algorithm>

namespace server {

namespace {

constexpr int ace = 1;

Card meant(const MeldedCard& card) { return {card.face, card.card.set}; }

bool isSet(const RummyMeld& meld) {
    if (meld.size() > 4) return false;
    for (auto card = meld.begin(); card != meld.end(); ++card) {
        if (meant(*card).rank() != meant(meld.front()).rank()) return false;
        const auto sameSuit = [&](const MeldedCard& other) { return other.face == card->face; };
        if (std::any_of(card + 1, meld.end(), sameSuit)) return false;
    }
    return true;
}

bool isRun(const RummyMeld& meld) {
    for (std::size_t place = 1; place < meld.size(); ++place) {
        const auto before = meant(meld[place - 1]);
        const auto card = meant(meld[place]);
        const bool isHighAce = before.rank() == Card::king && card.rank() == ace && place + 1 == meld.size();
        if (card.suit() != before.suit() || (card.rank() != before.rank() + 1 && !isHighAce)) return false;
    }
    return true;
}

}  // namespace

bool isRummyMeld(const RummyMeld& meld) { return meld.size() >= 3 && (isSet(meld) || isRun(meld)); }

RummyMeld extended(const RummyMeld& meld, const RummyPlay& play) {
    RummyMeld whole = meld;
    whole.insert(play.inFront ? whole.begin() : whole.end(), play.cards.begin(), play.cards.end());
    return whole;
}

int rummyPenalty(const Card& card) {
    if (card.isJoker() || card.rank() == ace) return 15;
    return std::min(card.rank(), 10);
}

std::array<int, 4> pointsIn(const RummyMeld& meld) {
    std::array<int, 4> points{};
    for (const auto& card : meld) points[static_cast<std::size_t>(card.owner)] += rummyPenalty(card.card);
    const auto& first = meld.front();
    const bool isLowAce = meant(first).rank() == ace && meant(meld[1]).rank() == ace + 1;
    if (isLowAce && !first.card.isJoker()) points[static_cast<std::size_t>(first.owner)] -= 14;
    return points;
}

}  // namespace server
