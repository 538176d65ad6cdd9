#pragma once
#include "engine/network/ByteBuffer.h"

/**
 * What the last packets about tables and players in games looked like. When a later packet turns out broken,
 * its error report tells them: the fault often lies in what came before.
 */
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
