#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"

/**
 * One way to lay a new meld or to add cards to a meld on the table, with the cards that its jokers stand for.
 */
struct MeldCombination {
    std::vector<Card> meldCards;  // the whole meld in order, with the jokers at their places
    // The card that the first joker stands for. This card has the joker's `setIndex`.
    std::optional<Card> firstJokerUsedAs;
    std::optional<Card> secondJokerUsedAs;
    std::vector<Card> newCards;  // the cards that the player lays from the hand
    int meldIndex = -1;          // the number of the meld on the table, or -1 for a new meld
    bool inFront = true;         // the new cards are placed before those of the meld on the table
};

/**
 * Checks whether cards form a meld in the order in which they are given, and finds the cards that jokers
 * can stand for.
 */
class RummyValidMeldChecker {
public:
    /** Finds every valid combination. If cards are added to a meld on the table, `cards` contains the cards
     * of that meld, too. In a run, the index of a joker is at least `minJokerPlace` and always lower than
     * `maxJokerPlace`. */
    static std::vector<MeldCombination> isMeldSetOrRunDetailedWithJokersNew(
        const std::vector<Card>& cards, const std::vector<Card>& existingMeldCards, int minJokerPlace = -999,
        int maxJokerPlace = 999, int meldIndex = -1, bool inFront = true);

    /** Whether the cards form a set or a run. Jokers can't replace other cards here. An ace may be followed
     * by a 2, or follow a king. */
    static bool isMeldSetOrRun(const std::vector<Card>& cards);
};
