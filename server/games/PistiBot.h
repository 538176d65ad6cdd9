#pragma once
#include <array>

#include "server/games/Cards.h"

namespace server {

/** How a house player thinks about a hand of Pişti. It knows no more than a person would. */
namespace PistiBot {

/** By rank, how many cards of this deal have lain face up. */
using Seen = std::array<int, Card::king + 1>;

/** The place of the card to play. */
std::size_t choose(const std::vector<Card>& hand, const std::vector<Card>& pile, const Seen& seen);
/** For somebody who sleeps: the card that gives least away. */
std::size_t cheapest(const std::vector<Card>& hand);

}  // namespace PistiBot

}  // namespace server
