#pragma once
#include <optional>

#include "server/games/GinMelds.h"

namespace server {

/** How a house player thinks about a hand of Gin Rummy. It knows no more than a person would. */
namespace GinBot {

struct Finish {
    Card dropped;
    GinLayout layout;  // after a big gin the dropped card is in a meld
};

/** With the 11 cards after a take; deadwood up to the limit may be left. */
std::optional<Finish> findFinish(const std::vector<Card>& hand, int limit);
/** The open card is worth more than an unknown one. */
bool wants(const std::vector<Card>& hand, const Card& offered, int limit);
Card chooseDiscard(const std::vector<Card>& hand);

}  // namespace GinBot

}  // namespace server
