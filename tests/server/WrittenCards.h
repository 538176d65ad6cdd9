#pragma once
#include "server/games/Cards.h"

namespace server {

/** Reads cards from a text such as "5h joker1". The commands of the server use the same form. */
inline std::vector<Card> cards(std::string_view written) {
    std::vector<Card> found;
    for (const int face : cardFaces(written)) found.push_back(Card::ofFace(face));
    return found;
}

}  // namespace server
