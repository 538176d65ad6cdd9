#pragma once
#include <optional>

#include "server/games/GinMelds.h"

namespace server {

/** Decides about the moves of a computer player in Gin Rummy. The decisions use only cards that a
 * person at this seat could see. */
namespace GinBot {

struct Finish {
    Card dropped;
    /** The hand without `dropped`, divided into melds and remaining cards. If all 11 cards form melds (a big
     * gin), the melds contain `dropped`, too. */
    GinLayout layout;
};

/** Finds the best way to end the round after a take, when `hand` has 11 cards. The remaining
 * deadwood may be at most `limit`. */
std::optional<Finish> findFinish(const std::vector<Card>& hand, int limit);
/** Whether the open card is better for this hand than an unknown card from the stock. */
bool wants(const std::vector<Card>& hand, const Card& offered, int limit);
Card chooseDiscard(const std::vector<Card>& hand);

}  // namespace GinBot

}  // namespace server
