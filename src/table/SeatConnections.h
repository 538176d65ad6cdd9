#pragma once
#include <vector>

#include "facades/Vocabulary.h"

/** The state of the connection of the player at `seat`: lost for the moment, or gone for good. The constants
 * `seatConnection...` in C.h are the values of `state`. When we return to a running game, the server sends a
 * list of these states. */
struct SeatConnection {
    int seat, state;
};

std::vector<SeatConnection> readConnections(ByteBuffer& body);
/** Stores the states in the records of the players at our table. */
void markConnections(const std::vector<SeatConnection>& connections);
