#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "server/Random.h"

namespace server {

/** A card as it travels: its face, and a number that no other card of the deal has. */
struct Card {
    static constexpr int jack = 11;
    static constexpr int queen = 12;
    static constexpr int king = 13;

    enum Suit { hearts = 0x10, diamonds = 0x20, clubs = 0x40, spades = 0x80, joker = 0x90 };

    int face = 0;
    int set = 0;

    /** A face as a packet's signed byte tells it, too. */
    static Card ofFace(int face);

    int suit() const { return face & 0xF0; }
    /** From 1, the ace, to 13; of a joker 1 or 2. */
    int rank() const { return face & 0x0F; }
    bool isJoker() const { return suit() == joker; }
    bool operator==(const Card&) const = default;
};

/** As people write them: "10h", "qs", "ad", "2c", "joker1"; "?" for a face of 0, which stands for any card.
 */
std::string written(const Card& card);
/** Cards with blanks between them, as faces; "?7" is any seven cards. Throws std::invalid_argument. */
std::vector<int> cardFaces(std::string_view written);

/** All cards in the order in which they are dealt: those told first, 0 standing for any, then by chance. */
std::vector<Card> shuffledCards(const std::vector<int>& told, bool withJokers, Random& random);

}  // namespace server
