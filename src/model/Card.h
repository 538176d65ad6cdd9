#pragma once
#include <string>

/** A playing card of Pişti, Gin or Rummy 500. In Gin and Rummy 500, packets name a card by its `setIndex`. */
struct Card {
    static constexpr int typeHearts = 0;
    static constexpr int typeDiamonds = 1;
    static constexpr int typeClubs = 2;
    static constexpr int typeSpades = 3;
    static constexpr int typeJoker = 4;

    explicit Card(int type = -1, int code = -1, bool closedCard = false, int setIndex = -1)
        : type(type), code(code), setIndex(setIndex), closedCard(closedCard) {}

    int type;           // the suit; -1 while the client doesn't know the card's face
    int code;           // 1 (ace) to 13 (king); for a joker, a number from the server
    int setIndex;       // the server's number for this card; -1 in Pişti
    bool closedCard;    // the card shows its back
    int position = -1;  // only in Pişti: the card's slot in our hand, 0 to 3

    static Card createCardFromByteNow(int byte);
    /** Reads the suit and the rank from the server's byte. If the byte contains no
     * suit, `type` keeps its value. */
    void createCardFromBytee(int byte);
    int getAsByte() const;

    /** Returns a number for sorting cards by suit, then by rank. Red and black suits alternate. */
    int getCardValueForSorting(bool aceHigh = false) const;
    /** Returns a number for sorting cards by rank, then by suit. Jokers are last. */
    int getCardValueForSortingAtSets(bool aceHigh = true) const;

    bool hasFaceOf(const Card& other) const { return type == other.type && code == other.code; }

    /** Returns a text for error reports, such as "KUPA 12". It is the same in all
     * languages of the program. */
    std::string getAsText() const;
};
