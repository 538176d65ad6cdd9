#pragma once
#include <string>

#include "server/Edition.h"
#include "server/links/Message.h"

namespace server {

class Table;
struct Player;

/** After its host, unless one of the prepared names was chosen; these are told in the reader's language. */
std::string nameOf(const Table& table, const Player& reader);
bool isPreparedName(int name);
/** How a table stands in the saloon's list. */
void addTable(Message& message, const Table& table, Edition edition);
/** All about the table, for somebody who sits at it. */
Message detailsOf(const Table& table, Edition edition, const Player& reader);
/** Somebody sat down: told to the others at the table. */
Message arrivalOf(const Player& player, const Table& table, int seat);

}  // namespace server
