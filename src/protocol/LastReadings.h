#pragma once
#include "engine/network/ByteBuffer.h"

/** Values from the last packets about tables and players. If a later packet is broken, its error report
 * contains these values, because the fault is often in an earlier packet. */
namespace lastReadings {

inline constexpr int none = -999;

struct PlayerStatus {
    int bytesAtStart = none, saloon = none, player = none, inGame = none, bytesAtEnd = none;
};
inline PlayerStatus playerStatus;

struct TableInformation {
    int bytesAtStart = none, gameSpeed = none, seated = none, bytesAtEnd = none;
};
inline TableInformation tableInformation;

inline int bytesLeft(const engine::ByteBuffer& body) { return static_cast<int>(body.remaining()); }

}  // namespace lastReadings
