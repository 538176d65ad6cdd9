// Reads the fields that several club packets have in common. Each number is checked as soon as it is read.
#pragma once
#include "model/ClubData.h"
#include "model/PlayerFields.h"

namespace fields {

inline constexpr int thereIsMore = 1;
inline bool tellsMore(Body& body) { return body.readByte() == thereIsMore; }

/** Reads a club's id or a time, which are sent as `double`. Throws if the value isn't a finite number. */
inline double wholeReal(Body& body) {
    const double value = body.readDouble();
    if (!std::isfinite(value)) throw engine::EndOfData("a club's number that is none");
    return value;
}

/** Returns a count from a packet. A negative count is invalid, so it becomes 0. */
inline int amount(int value) { return std::max(0, value); }

/** Reads a list that begins with its length. A negative length means an empty list. */
template <class Read>
auto listed(Body& body, Read read) {
    return list(amount(body.readShort()), read);
}

/** Stores whether the player's account is confirmed. The client shows a player's own photo only if the player
 * has enough wins, but the packets about clubs don't contain the wins. So this function also sets a
 * sufficient number of wins if the account is confirmed. */
inline void confirmAccount(Player& player, bool isConfirmed) {
    constexpr int winsOfKnownPlayers = 1'000;
    player.facebookAccountVerified = isConfirmed;
    player.win = isConfirmed ? winsOfKnownPlayers : 0;
}

}  // namespace fields
