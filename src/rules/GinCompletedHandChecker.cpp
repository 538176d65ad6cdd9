#include "rules/GinCompletedHandChecker.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstdint>

namespace {
// A Gin hand never has more cards than this. If the server deals more by mistake, the search ignores them,
// because each further card doubles its work.
constexpr std::size_t mostCards = 16;

int valueOf(const Card& card) { return std::min(card.code, 10); }
int cardValueForSorting(const Card& card) { return card.type * 50 + card.code; }
bool isMakingSet(const Card& a, const Card& b) { return a.code == b.code && a.type != b.type; }
bool isColorsalBigger(const Card& a, const Card& b) { return a.type == b.type && b.code == a.code + 1; }

/**
 * Tries all combinations of melds. The best choice for each set of remaining cards is stored, because it
 * doesn't depend on the melds that were taken before.
 */
class Search {
public:
    using CardSet = std::uint16_t;

    struct Choice {
        int score;
        CardSet left;   // the cards that remain after the next meld; all of them if there is no meld
        CardSet first;  // the card that the next meld starts with
    };

    Search(const std::vector<Card>& cards, bool hasDiscard, bool keepOrder)
        : cards(cards), hasDiscard(hasDiscard), keepOrder(keepOrder), known(std::size_t(1) << cards.size()) {
        choices.reserve(32);
        for (std::size_t a = 0; a < cards.size(); ++a)
            for (std::size_t b = 0; b < cards.size(); ++b) {
                if (isMakingSet(cards[a], cards[b])) ofSameRank[a] |= 1u << b;
                if (isColorsalBigger(cards[a], cards[b])) following[a] |= 1u << b;
            }
    }

    Choice best(CardSet rest) {
        if (known[rest]) return choices[known[rest] - 1];
        Choice found{scoreOf(rest), rest, 0};
        visitMelds(rest, [&](int first, CardSet left) {
            const int score = best(left).score;
            const int withMeld = score == everyCardMelded ? score : score + 1;
            if (withMeld < found.score) found = {withMeld, left, CardSet(1u << first)};
            return found.score == everyCardMelded;
        });
        choices.push_back(found);
        known[rest] = std::uint16_t(choices.size());
        return found;
    }

private:
    static constexpr int everyCardMelded = -1;
    static constexpr int moreThanAllMelds = 16;

    /** The score if no card of `rest` is melded. It depends on the deadwood, which is the sum of these cards'
     * points. A lower score is better. best() adds one to the score for each meld, so that the solution with
     * fewer melds is chosen if the deadwood is equal. */
    int scoreOf(CardSet rest) const {
        if (!rest) return everyCardMelded;
        int deadwood = 0, highest = 0;
        for (CardSet left = rest; left; left &= left - 1) {
            const int value = valueOf(cards[std::countr_zero(left)]);
            deadwood += value;
            highest = std::max(highest, value);
        }
        return (hasDiscard ? deadwood - highest : deadwood) * moreThanAllMelds;
    }

    /** Calls `visit(first card, cards left)` for each possible meld, until `visit` returns true. */
    template <class Visit>
    void visitMelds(CardSet rest, const Visit& visit) const {
        for (CardSet firsts = rest; firsts; firsts &= firsts - 1) {
            const int first = std::countr_zero(firsts);
            const CardSet others = rest & ~(1u << first);
            const CardSet behind = firsts & (firsts - 1);

            int size = 1, last = first;
            for (CardSet next = behind; next; next &= next - 1) {
                const int card = std::countr_zero(next);
                if (!(following[last] >> card & 1)) break;
                last = card;
                const CardSet run = behind & ~(next & (next - 1));
                if (++size >= 3 && visit(first, others & ~run)) return;
            }

            size = 1;
            CardSet left = others;
            for (;;) {
                CardSet partners = left & ofSameRank[first];
                if (keepOrder) {
                    const CardSet neighbours = left & behind;
                    partners &= neighbours & -neighbours;
                }
                if (!partners) break;
                left &= ~(partners & -partners);
                if (++size >= 3 && visit(first, left)) return;
            }
        }
    }

    const std::vector<Card>& cards;
    const bool hasDiscard;
    const bool keepOrder;
    // For each set of cards, the number of its entry in `choices`. The first entry has the number 1, and 0
    // means that the set hasn't been searched yet.
    std::vector<std::uint16_t> known;
    std::vector<Choice> choices;
    std::array<CardSet, mostCards> ofSameRank{};
    std::array<CardSet, mostCards> following{};
};

std::vector<Card> cardsOf(Search::CardSet set, const std::vector<Card>& cards) {
    std::vector<Card> result;
    for (; set; set &= set - 1) result.push_back(cards[std::countr_zero(set)]);
    return result;
}

int sumOf(const std::vector<Card>& cards) {
    int sum = 0;
    for (const Card& card : cards) sum += valueOf(card);
    return sum;
}
}  // namespace

void GinCompletedHandChecker::isCompletedPreloader(std::vector<Card> cards, int handSize, bool keepOrder) {
    *this = {};
    if (cards.size() > mostCards) cards.resize(mostCards);
    if (!keepOrder)
        std::sort(cards.begin(), cards.end(), [](const Card& a, const Card& b) {
            return cardValueForSorting(a) < cardValueForSorting(b);
        });
    const bool hasDiscard = handSize < int(cards.size());

    Search search(cards, hasDiscard, keepOrder);
    auto rest = static_cast<Search::CardSet>((1u << cards.size()) - 1);
    for (auto next = search.best(rest); next.left != rest; next = search.best(rest)) {
        auto& meld = meldsFinal.emplace_back(cardsOf(next.first, cards));
        const auto others = cardsOf(rest & ~next.left & ~next.first, cards);
        meld.insert(meld.end(), others.begin(), others.end());
        rest = next.left;
    }
    cardsRemainingFinal = cardsOf(rest, cards);

    deadwoodFinal = deadwoodFinalWithDropCard = sumOf(cardsRemainingFinal);
    isBigGin = cardsRemainingFinal.empty();
    isGin = cardsRemainingFinal.size() <= 1;
    if (!hasDiscard) return;
    if (!isBigGin) {
        cardToDropFinal = *std::max_element(cardsRemainingFinal.begin(), cardsRemainingFinal.end(),
                                            [](const Card& a, const Card& b) { return a.code < b.code; });
        deadwoodFinal -= valueOf(*cardToDropFinal);
    } else {
        const auto longMeld = std::find_if(meldsFinal.begin(), meldsFinal.end(),
                                           [](const auto& meld) { return meld.size() > 3; });
        if (longMeld != meldsFinal.end()) cardToDropFinal = longMeld->back();
    }
}
