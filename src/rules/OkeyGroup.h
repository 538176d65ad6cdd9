#pragma once
#include <cstdint>

/**
 * The kinds of groups in an Okey hand. The client sends these numbers to the server when the player finishes.
 */
enum class OkeyGroup : std::uint8_t {
    Double2,  // a pair
    // `Color3` to `Color5`: runs of 3 to 5 tiles in rising order. The 1 may follow the 13.
    Color3,
    Color4,
    Color5,
    // `Number3` and `Number4`: sets of 3 or 4 tiles.
    Number3,
    Number4,
    // `Reverse3` to `Reverse5`: runs of 3 to 5 tiles in falling order from the 1, for example 1, 13, 12.
    Reverse3,
    Reverse4,
    Reverse5,
    UnusedJoker1,  // an okey that isn't needed in any group
};

constexpr int sizeOf(OkeyGroup group) {
    constexpr int sizes[]{2, 3, 4, 5, 3, 4, 3, 4, 5, 1};
    return sizes[static_cast<int>(group)];
}

constexpr bool isReverseRun(OkeyGroup group) {
    return group >= OkeyGroup::Reverse3 && group <= OkeyGroup::Reverse5;
}
