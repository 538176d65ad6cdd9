#pragma once
#include "server/games/Cards.h"

namespace server {

/** The points of the cards in Pişti, and the rules for taking the pile. */
namespace PistiRules {

inline constexpr int pointsOfPisti = 10;
inline constexpr int pointsForMostCards = 3;

int pointsOf(const Card& card);
/** Whether a player who plays this card takes the pile. */
bool takes(const Card& card, const std::vector<Card>& pile);
/** How many pişti a player gets for playing this card. Taking a single card with an equal card is one
 * pişti. Taking a single jack with a jack is two. */
int pistisOf(const Card& card, const std::vector<Card>& pile);

}  // namespace PistiRules

}  // namespace server
