#pragma once
#include <vector>

/** The codes of all packets that the client handles. */
std::vector<int> heardPackets();
