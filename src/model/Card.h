#pragma once
#include <string>

/** One card of Pişti, Gin and Rummy. Cards are values; `setIndex` tells which of the physical cards it is. */
struct Card {
    static constexpr int typeHearts = 0;
    static constexpr int typeDiamonds = 1;
    static constexpr int typeClubs = 2;
    static constexpr int typeSpades = 3;
    static constexpr int typeJoker = 4;

    explicit Card(int type = -1, int code = -1, bool closedCard = false, int setIndex = -1)
        : type(type), code(code), setIndex(setIndex), closedCard(closedCard) {}

    int type;           // -1 while we don't know the face
    int code;           // 1 (ace) to 13 (king); a joker has the server's number
    int setIndex;       // the server's number of this card; -1 in Pişti
    bool closedCard;    // shows its back
    int position = -1;  // Pişti only: its slot in our hand, 0 to 3

    static Card createCardFromByteNow(int byte);
    /** Takes suit and rank from the server's byte; a byte without a suit leaves the suit alone. */
    void createCardFromBytee(int byte);
    int getAsByte() const;

    /** Sorts by suit, then rank, with red and black suits in turn. */
    int getCardValueForSorting(bool aceHigh = false) const;
    /** Sorts by rank, then suit. Jokers come last. */
    int getCardValueForSortingAtSets(bool aceHigh = true) const;

    bool hasFaceOf(const Card& other) const { return type == other.type && code == other.code; }

    /** For error reports, so in one language: "KUPA 12". */
    std::string getAsText() const;
};
