#pragma once
#include <vector>

#include "server/Random.h"

namespace server {

/** Returns the faces in the order in which they are dealt. The first ones are those in `told`, where 0
 * means any face. The order of the rest is random. Throws std::invalid_argument if `told` contains a
 * face more often than `all`. */
std::vector<int> shuffledFaces(std::vector<int> all, const std::vector<int>& told, Random& random);

}  // namespace server
