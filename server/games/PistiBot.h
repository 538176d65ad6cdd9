#pragma once
#include <array>

#include "server/games/Cards.h"

namespace server {

/** Decides about the moves of a computer player in Pişti. The decisions use only cards that a
 * person at this seat could see. */
namespace PistiBot {

/** For each rank, the number of cards that everybody has already seen in this deal. */
using Seen = std::array<int, Card::king + 1>;

/** Returns the index of the card in `hand` that the computer player plays. */
std::size_t choose(const std::vector<Card>& hand, const std::vector<Card>& pile, const Seen& seen);
/** Returns the index of the least valuable card. The server plays it for a player whose time has run out. */
std::size_t cheapest(const std::vector<Card>& hand);

}  // namespace PistiBot

}  // namespace server
