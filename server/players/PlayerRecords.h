#pragma once
#include "server/links/Message.h"
#include "server/players/Player.h"

namespace server {

class World;

/** Appends a player's data to a packet about a saloon. */
void addPlayer(Message& message, const Player& player);
/** Appends a player's data to a list of players, which also shows who sits at a table. */
void addListedPlayer(Message& message, const Player& player);

Message newValuesOf(const Player& player);
/** The packet with a player's results, for the profile. */
Message numbersOf(const Player& player, const World& world);

}  // namespace server
