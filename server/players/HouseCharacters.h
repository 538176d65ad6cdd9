#pragma once

namespace server {

struct Player;

/** Gives a house player a name, a face and a past. They follow from the number, so that the same people are
 * there every evening. */
void becomeHousePlayer(Player& player, int number);
/** As on the first evening: what they have won or were given is gone. */
void beginAnew(Player& housePlayer);

}  // namespace server
