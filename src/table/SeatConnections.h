#pragma once
#include <vector>

#include "facades/Vocabulary.h"

/** The state of a player's connection: lost for the moment, or gone for good. The values of `state` are in
 * C.h. The server sends this list when we return to a running game. */
struct SeatConnection {
    int seat, state;
};

std::vector<SeatConnection> readConnections(ByteBuffer& body);
/** Stores the states in the records of the players at our table. */
void markConnections(const std::vector<SeatConnection>& connections);
