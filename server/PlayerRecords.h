#pragma once
#include "server/Message.h"
#include "server/Player.h"

namespace server {

/** How a player stands in the packets of a saloon; in a list also whether they sit at a table. */
void addPlayer(Message& message, const Player& player);
void addListedPlayer(Message& message, const Player& player);

Message newValuesOf(const Player& player);

}  // namespace server
