#pragma once
#include "server/games/Cards.h"

namespace server {

/** As the commands write them: "5h joker1". */
inline std::vector<Card> cards(std::string_view written) {
    std::vector<Card> found;
    for (const int face : cardFaces(written)) found.push_back(Card::ofFace(face));
    return found;
}

}  // namespace server
