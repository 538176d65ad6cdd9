#pragma once
#include <cmath>

namespace server {

constexpr double oneDay = 24 * 3'600'000.0;

/** The number of the day since 1970. A new day begins at midnight UTC. */
inline double dayOf(double time) { return std::floor(time / oneDay); }
inline double leftOfDay(double time) { return (dayOf(time) + 1) * oneDay - time; }

}  // namespace server
