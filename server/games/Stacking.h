#pragma once
#include <vector>

#include "server/Random.h"

namespace server {

/** The faces in the order in which they are dealt: those told first, 0 standing for any, then by chance.
 * Throws when more of a kind are told than there are. */
std::vector<int> shuffledFaces(std::vector<int> all, const std::vector<int>& told, Random& random);

}  // namespace server
