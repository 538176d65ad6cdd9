#pragma once
#include "server/games/Cards.h"

namespace server {

/** What a card is worth in Pişti, and what it takes. */
namespace PistiRules {

inline constexpr int pointsOfPisti = 10;
inline constexpr int pointsForMostCards = 3;

int pointsOf(const Card& card);
/** The pile goes to whoever plays this card on it. */
bool takes(const Card& card, const std::vector<Card>& pile);
/** How many pişti the capture counts as: one for taking a single card with its equal, two for a jack with a
 * jack. */
int pistisOf(const Card& card, const std::vector<Card>& pile);

}  // namespace PistiRules

}  // namespace server
