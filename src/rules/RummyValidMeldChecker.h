#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"

/** One way to open a meld or to lay cards off, with the cards that its jokers stand for. */
struct MeldCombination {
    std::vector<Card> meldCards;           // the whole meld in its order, jokers at the places they take
    std::optional<Card> firstJokerUsedAs;  // has the joker's own setIndex
    std::optional<Card> secondJokerUsedAs;
    std::vector<Card> newCards;  // without the cards of the opened meld: what a request names
    int meldIndex = -1;          // the opened meld; -1 for a new one
    bool inFront = true;         // the new cards go before those of the opened meld
};

/** Tells whether cards form a meld in the order in which they are given, and how jokers can take part. */
class RummyValidMeldChecker {
public:
    /**
     * Every valid combination. `cards` holds the opened meld's cards too when we lay off; the joker places
     * then say where in the row jokers may go.
     */
    static std::vector<MeldCombination> isMeldSetOrRunDetailedWithJokersNew(
        const std::vector<Card>& cards, const std::vector<Card>& existingMeldCards, int minJokerPlace = -999,
        int maxJokerPlace = 999, int meldIndex = -1, bool inFront = true);

    /** Takes every card as it is. An ace is low before a 2 and high after a king. */
    static bool isMeldSetOrRun(const std::vector<Card>& cards);
};
