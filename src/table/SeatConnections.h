#pragma once
#include <vector>

#include "facades/Vocabulary.h"

/** In a running game that we come back to: who is away, or gone for good. C.h has the states. */
struct SeatConnection {
    int seat, state;
};

std::vector<SeatConnection> readConnections(ByteBuffer& body);
/** On the players at our table. */
void markConnections(const std::vector<SeatConnection>& connections);
