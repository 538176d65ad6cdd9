#pragma once

namespace server {

struct Player;

/** Gives a computer player a name, a picture and results of earlier games. All of these depend only on the
 * number, so the same players appear after every start of the server. */
void becomeHousePlayer(Player& player, int number);
/** Resets a computer player's gold, wins and level to their first values. */
void beginAnew(Player& housePlayer);

}  // namespace server
