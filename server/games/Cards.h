#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "server/Random.h"

namespace server {

/** A card, with its face as in the packets and a number (`set`) that no other card of the deal has. */
struct Card {
    static constexpr int jack = 11;
    static constexpr int queen = 12;
    static constexpr int king = 13;

    enum Suit { hearts = 0x10, diamonds = 0x20, clubs = 0x40, spades = 0x80, joker = 0x90 };

    int face = 0;
    int set = 0;

    /** Makes a card from its face. The face may be negative, because packets contain it as a signed byte. */
    static Card ofFace(int face);

    int suit() const { return face & 0xF0; }
    /** 1 (ace) to 13 (king). 1 or 2 for a joker. */
    int rank() const { return face & 0x0F; }
    bool isJoker() const { return suit() == joker; }
    bool operator==(const Card&) const = default;
};

/** The card as text, for example "10h", "qs", "ad", "2c" or "joker1". The text is "?" for the face
 * 0, which means any card. */
std::string written(const Card& card);
/** Reads the faces of cards from a text, where blanks separate the cards. "?7" means any seven cards.
 * Throws std::invalid_argument if a card is unknown. */
std::vector<int> cardFaces(std::string_view written);

/** Returns all cards in the order in which they are dealt. The first ones have the faces in `told`, where
 * 0 means any card. The order of the rest is random. */
std::vector<Card> shuffledCards(const std::vector<int>& told, bool withJokers, Random& random);

}  // namespace server
