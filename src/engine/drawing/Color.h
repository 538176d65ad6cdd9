#pragma once
#include <cstdint>

namespace engine {

/** A colour in the form 0xRRGGBB. */
using Color = std::uint32_t;

constexpr Color white = 0xFFFFFF;
constexpr Color black = 0x000000;

}  // namespace engine
