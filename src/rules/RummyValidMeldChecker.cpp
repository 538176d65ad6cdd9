#include "rules/RummyValidMeldChecker.h"

#include <algorithm>
#include <utility>

namespace {
constexpr int ace = 1, king = 13;

bool isMakingSet(const Card& a, const Card& b) { return a.code == b.code; }
bool isColorsalBigger(const Card& a, const Card& b) {
    return a.type == b.type && (b.code == a.code + 1 || (a.code == king && b.code == ace));
}

bool contains(const std::vector<Card>& cards, int type, int code) {
    return std::any_of(cards.begin(), cards.end(),
                       [&](const Card& card) { return card.hasFaceOf(Card(type, code)); });
}

bool hasTwins(const std::vector<Card>& cards) {
    for (auto card = cards.begin(); card != cards.end(); ++card)
        if (std::any_of(cards.begin(), card, [&](const Card& earlier) { return earlier.hasFaceOf(*card); }))
            return true;
    return false;
}

std::vector<Card> without(std::vector<Card> cards, const std::vector<Card>& existingMeldCards) {
    for (const Card& existing : existingMeldCards) {
        const auto found = std::find_if(cards.begin(), cards.end(),
                                        [&](const Card& card) { return card.setIndex == existing.setIndex; });
        if (found != cards.end()) cards.erase(found);
    }
    return cards;
}

/** Tries every place at which the jokers can complete the other cards to a meld. */
class JokerPlacing {
public:
    JokerPlacing(std::vector<Card> plainCards, std::vector<Card> jokers, int minPlace, int maxPlace)
        : jokers(std::move(jokers)),
          shown(plainCards),
          laid(std::move(plainCards)),
          minPlace(minPlace),
          maxPlace(maxPlace) {}

    std::vector<MeldCombination> combinations() {
        const Card first = shown.front();
        const auto all = [&](auto sameAsFirst) {
            return std::all_of(shown.begin(), shown.end(), sameAsFirst);
        };
        if (all([&](const Card& card) { return card.code == first.code; })) completeSet(first.code);
        if (all([&](const Card& card) { return card.type == first.type; })) completeRun(first.type);
        return std::move(found);
    }

private:
    void completeSet(int code) {
        if (usedAs.size() == jokers.size()) return addIfValid();
        for (int suit = Card::typeHearts; suit <= Card::typeSpades; ++suit) {
            if (contains(shown, suit, code)) continue;
            putJoker(shown.size(), suit, code);
            completeSet(code);
            takeJokerBack(shown.size() - 1);
        }
    }

    void completeRun(int suit) {
        if (usedAs.size() == jokers.size()) {
            if (!isListed()) addIfValid();
            return;
        }
        for (std::size_t neighbour = 0; neighbour < shown.size(); ++neighbour) {
            const int code = shown[neighbour].code;
            tryInRun(neighbour, suit, code == ace ? king : code - 1);
            tryInRun(neighbour + 1, suit, code == king ? ace : code + 1);
        }
    }

    void tryInRun(std::size_t place, int suit, int code) {
        if (int(place) < minPlace || int(place) > maxPlace) return;
        if (code != ace && contains(shown, suit, code)) return;
        putJoker(place, suit, code);
        ++maxPlace;
        completeRun(suit);
        --maxPlace;
        takeJokerBack(place);
    }

    void putJoker(std::size_t place, int suit, int code) {
        const Card& joker = jokers[usedAs.size()];
        usedAs.emplace_back(suit, code, false, joker.setIndex);
        shown.insert(shown.begin() + place, usedAs.back());
        laid.insert(laid.begin() + place, joker);
    }

    void takeJokerBack(std::size_t place) {
        usedAs.pop_back();
        shown.erase(shown.begin() + place);
        laid.erase(laid.begin() + place);
    }

    /** Whether the same run was found before. A joker that fits between two cards is tried twice, once as the
     * neighbour of each card. Only the ranks are compared, because all cards of a run have the same suit. */
    bool isListed() const {
        return std::any_of(found.begin(), found.end(), [&](const MeldCombination& other) {
            return other.firstJokerUsedAs->code == usedAs[0].code &&
                   (usedAs.size() == 1 || other.secondJokerUsedAs->code == usedAs[1].code);
        });
    }

    void addIfValid() {
        if (!RummyValidMeldChecker::isMeldSetOrRun(shown)) return;
        auto& combination = found.emplace_back();
        combination.meldCards = laid;
        combination.firstJokerUsedAs = usedAs[0];
        if (usedAs.size() > 1) combination.secondJokerUsedAs = usedAs[1];
    }

    const std::vector<Card> jokers;
    std::vector<Card> usedAs;  // the cards that the placed jokers stand for
    std::vector<Card> shown;   // the meld with the cards that its jokers stand for
    std::vector<Card> laid;    // the meld with the jokers themselves
    const int minPlace;
    int maxPlace;
    std::vector<MeldCombination> found;
};
}  // namespace

bool RummyValidMeldChecker::isMeldSetOrRun(const std::vector<Card>& cards) {
    if (cards.size() < 2) return false;
    bool isSet = isMakingSet(cards[0], cards[1]) && !hasTwins(cards);
    bool isRun = isColorsalBigger(cards[0], cards[1]);
    for (std::size_t place = 2; place < cards.size(); ++place) {
        isSet = isSet && isMakingSet(cards[place - 1], cards[place]);
        // From the third card on, a 2 could only follow a king and an ace. Such a run isn't valid.
        isRun = isRun && isColorsalBigger(cards[place - 1], cards[place]) && cards[place].code != 2;
    }
    return isSet || isRun;
}

std::vector<MeldCombination> RummyValidMeldChecker::isMeldSetOrRunDetailedWithJokersNew(
    const std::vector<Card>& cards, const std::vector<Card>& existingMeldCards, int minJokerPlace,
    int maxJokerPlace, int meldIndex, bool inFront) {
    if (cards.size() < 3) return {};
    std::vector<Card> plainCards, jokers;
    for (const Card& card : cards) (card.type == Card::typeJoker ? jokers : plainCards).push_back(card);

    std::vector<MeldCombination> combinations;
    if (jokers.empty()) {
        if (isMeldSetOrRun(cards)) combinations.emplace_back().meldCards = cards;
    } else if (!plainCards.empty()) {
        // `maxJokerPlace` is an index in the complete meld. The search begins without the jokers, so the
        // same place has a lower index there.
        const int lastPlace = maxJokerPlace - int(jokers.size());
        jokers.resize(std::min<std::size_t>(jokers.size(), 2));  // a deck has only two jokers
        combinations = JokerPlacing(plainCards, jokers, minJokerPlace, lastPlace).combinations();
    }
    for (auto& combination : combinations) {
        combination.newCards = without(combination.meldCards, existingMeldCards);
        combination.meldIndex = meldIndex;
        combination.inFront = inFront;
    }
    return combinations;
}
