#pragma once
#include "server/links/Message.h"
#include "server/players/Player.h"

namespace server {

class World;

/** How a player stands in the packets of a saloon; in a list also whether they sit at a table. */
void addPlayer(Message& message, const Player& player);
void addListedPlayer(Message& message, const Player& player);

Message newValuesOf(const Player& player);
/** For the player's profile. */
Message numbersOf(const Player& player, const World& world);

}  // namespace server
