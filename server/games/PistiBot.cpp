#include "server/games/PistiBot.h"

#include <algorithm>
#include <numeric>

#include "server/games/PistiRules.h"

namespace server {

namespace {

constexpr int cardsOfRank = 4;

int jackLast(const Card& card) { return card.rank() == Card::jack ? 100 : PistiRules::pointsOf(card); }

template <typename Cost>
std::size_t leastBy(const std::vector<Card>& hand, Cost cost) {
    return static_cast<std::size_t>(std::ranges::min_element(hand, {}, cost) - hand.begin());
}

}  // namespace

std::size_t PistiBot::choose(const std::vector<Card>& hand, const std::vector<Card>& pile, const Seen& seen) {
    const auto takes = [&](const Card& card) { return PistiRules::takes(card, pile); };
    if (std::ranges::any_of(hand, takes)) {
        // Prefers a card with the same rank as the top card. Jacks can take any pile, so they are kept
        // for piles of several cards.
        const auto isEqual = [&](const Card& card) { return card.rank() == pile.back().rank(); };
        const auto place = leastBy(hand, [&](const Card& card) {
            return !takes(card) ? 1'000 : isEqual(card) ? -PistiRules::pointsOf(card) : jackLast(card);
        });
        if (isEqual(hand[place]) || pile.size() >= 2) return place;
    }

    const int atStake =
        std::accumulate(pile.begin(), pile.end(), pile.empty() ? PistiRules::pointsOfPisti : 1,
                        [](int sum, const Card& card) { return sum + PistiRules::pointsOf(card); });
    return leastBy(hand, [&](const Card& card) {
        const auto own = std::ranges::count(hand, card.rank(), &Card::rank);
        const int unseen = cardsOfRank - seen[static_cast<std::size_t>(card.rank())] - static_cast<int>(own);
        return unseen * (atStake + PistiRules::pointsOf(card)) + jackLast(card);
    });
}

std::size_t PistiBot::cheapest(const std::vector<Card>& hand) { return leastBy(hand, jackLast); }

}  // namespace server
