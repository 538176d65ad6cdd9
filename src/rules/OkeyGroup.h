#pragma once
#include <cstdint>

/** The kinds of group in an Okey hand. Their numbers go into the finishing request. */
enum class OkeyGroup : std::uint8_t {
    Double2,  // a pair
    Color3,   // runs, from the lowest number up; the 1 may follow the 13
    Color4,
    Color5,
    Number3,  // sets
    Number4,
    Reverse3,  // runs held from the 1 downwards: 1, 13, 12
    Reverse4,
    Reverse5,
    UnusedJoker1,  // an okey that no group needed
};

constexpr int sizeOf(OkeyGroup group) {
    constexpr int sizes[]{2, 3, 4, 5, 3, 4, 3, 4, 5, 1};
    return sizes[static_cast<int>(group)];
}

constexpr bool isReverseRun(OkeyGroup group) {
    return group >= OkeyGroup::Reverse3 && group <= OkeyGroup::Reverse5;
}
