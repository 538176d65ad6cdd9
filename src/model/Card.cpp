#include "model/Card.h"

#include <array>

namespace {
// The bits of each suit in the server's byte for a card, from hearts to joker. The joker has the bits of
// hearts and spades together.
constexpr std::array<int, 5> suitBits{0x10, 0x20, 0x40, 0x80, 0x90};
constexpr std::array<int, 5> suitOrder{0, 2, 1, 3, 4};
constexpr std::array<const char*, 5> suitTexts{"KUPA", "KARO", "SİNEK", "MACA", "JOKER"};

constexpr int aceRankWhenHigh = 14;
constexpr int firstJokerRank = 20;

bool hasSuit(const Card& card) { return card.type >= Card::typeHearts && card.type <= Card::typeJoker; }
int orderOfSuit(const Card& card) { return hasSuit(card) ? suitOrder[card.type] : card.type; }
int rankOf(const Card& card, bool aceHigh) { return card.code == 1 && aceHigh ? aceRankWhenHigh : card.code; }
}  // namespace

Card Card::createCardFromByteNow(int byte) {
    Card card;
    card.createCardFromBytee(byte);
    return card;
}

void Card::createCardFromBytee(int byte) {
    for (int suit = typeHearts; suit <= typeJoker; ++suit)
        if ((byte & 0xF0) == suitBits[suit]) type = suit;
    code = byte & 0x0F;
}

int Card::getAsByte() const { return (hasSuit(*this) ? suitBits[type] : 0) | code; }

int Card::getCardValueForSorting(bool aceHigh) const {
    // A joker's `code` isn't a rank, so a joker with the code 1 isn't sorted like an ace.
    return orderOfSuit(*this) * 100 + rankOf(*this, aceHigh && type != typeJoker);
}

int Card::getCardValueForSortingAtSets(bool aceHigh) const {
    const int rank = type == typeJoker ? firstJokerRank + code : rankOf(*this, aceHigh);
    return rank * 100 + orderOfSuit(*this);
}

std::string Card::getAsText() const {
    return hasSuit(*this) ? std::string(suitTexts[type]) + " " + std::to_string(code) : "";
}
