#pragma once
#include <sstream>
#include <string>
#include <vector>

#include "model/Card.h"
#include "model/Tile.h"

/** Hands as short texts. Tiles: b7, r7, y7 and k7 are blue, red, yellow and black; F is a fake okey, O is
 * the okey, and ? is a tile that lies face down. Cards: A♥ 10♦ K♣ J♠, and ★ is a joker. */
namespace notation {

inline const std::string tileColors = "bryk";
inline const Tile redSix(Tile::TYPE_KIRMIZI, 6);

/** Reads the tiles of a hand and numbers them from 0. The tile "O" is marked as the okey. */
inline std::vector<Tile> tiles(const std::string& text, const Tile& okey = Tile()) {
    std::vector<Tile> result;
    std::istringstream words(text);
    for (std::string word; words >> word;) {
        Tile tile;
        if (word == "F")
            tile = Tile(Tile::TYPE_SAHTE_OKEY, 1);
        else if (word == "O")
            tile = Tile(okey.type, okey.code, false, -1, true);
        else if (word != "?")
            tile = Tile(int(tileColors.find(word[0])), std::stoi(word.substr(1)));
        tile.setIndex = int(result.size());
        result.push_back(tile);
    }
    return result;
}

inline std::string text(const Tile& tile) {
    if (tile.okeyTile) return "O";
    if (tile.type == Tile::TYPE_SAHTE_OKEY) return "F";
    return tile.type < 0 ? "?" : tileColors[tile.type] + std::to_string(tile.code);
}

inline const std::vector<std::string> suits{"♥", "♦", "♣", "♠"};
// The letter for each rank. Ranks with a dot are written as numbers.
inline const std::string faces = ".A.........JQK";

/** Reads the cards of a hand and numbers them from 0. */
inline std::vector<Card> cards(const std::string& text) {
    std::vector<Card> result;
    std::istringstream words(text);
    for (std::string word; words >> word;) {
        Card card(Card::typeJoker, 1);
        for (int suit = 0; suit < 4; ++suit) {
            const auto at = word.find(suits[suit]);
            if (at == std::string::npos) continue;
            const std::string rank = word.substr(0, at);
            const auto face = faces.find(rank);
            card = Card(suit, face == std::string::npos ? std::stoi(rank) : int(face));
        }
        card.setIndex = int(result.size());
        result.push_back(card);
    }
    return result;
}

inline std::string text(const Card& card) {
    if (card.type == Card::typeJoker) return "★";
    const char face = faces[card.code];
    return (face == '.' ? std::to_string(card.code) : std::string(1, face)) + suits[card.type];
}

template <class Piece>
std::string text(const std::vector<Piece>& pieces) {
    std::string result;
    for (const auto& piece : pieces) result += (result.empty() ? "" : " ") + text(piece);
    return result;
}

/** Writes groups with a bar between them: "b3 b4 b5 | k9 r9 y9". */
template <class Piece>
std::string text(const std::vector<std::vector<Piece>>& groups) {
    std::string result;
    for (const auto& group : groups) result += (result.empty() ? "" : " | ") + text(group);
    return result;
}

}  // namespace notation
