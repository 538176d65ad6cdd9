// How club packets write what they have in common. Each number is checked where it is read.
#pragma once
#include "model/ClubData.h"
#include "model/PlayerFields.h"

namespace fields {

inline constexpr int thereIsMore = 1;
inline bool tellsMore(Body& body) { return body.readByte() == thereIsMore; }

/** A club's number or a time, both whole numbers in a real one. */
inline double wholeReal(Body& body) {
    const double value = body.readDouble();
    if (!std::isfinite(value)) throw engine::EndOfData("a club's number that is none");
    return value;
}

/** How many there are of something: never less than none. */
inline int amount(int value) { return std::max(0, value); }

/** In these packets a list of fewer than none is an empty one. */
template <class Read>
auto listed(Body& body, Read read) {
    return list(amount(body.readShort()), read);
}

/** Whoever has a confirmed account may show a picture, however few games they have won. */
inline void confirmAccount(Player& player, bool isConfirmed) {
    constexpr int winsOfKnownPlayers = 1'000;
    player.facebookAccountVerified = isConfirmed;
    player.win = isConfirmed ? winsOfKnownPlayers : 0;
}

}  // namespace fields
