#pragma once
#include <vector>

/** The codes of all that we hear of the server. */
std::vector<int> heardPackets();
