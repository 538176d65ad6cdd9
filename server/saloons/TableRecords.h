#pragma once
#include <string>

#include "server/Edition.h"
#include "server/links/Message.h"

namespace server {

class Table;
struct Player;

/** The name of the table for this reader: a prepared name in the reader's language, or
 * else the host's name. */
std::string nameOf(const Table& table, const Player& reader);
bool isPreparedName(int name);
/** Appends a table's data to the list of a saloon's tables. */
void addTable(Message& message, const Table& table, Edition edition);
/** The packet with all details of a table, for a player who sits there. */
Message detailsOf(const Table& table, Edition edition, const Player& reader);
/** The packet that informs the players at a table about a new player. */
Message arrivalOf(const Player& player, const Table& table, int seat);

}  // namespace server
