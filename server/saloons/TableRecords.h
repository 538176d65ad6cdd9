#pragma once
#include <string>

#include "server/Edition.h"
#include "server/links/Message.h"

namespace server {

class Table;
struct Player;

/** A table is named after its host. */
std::string nameOf(const Table& table);
/** How a table stands in the saloon's list. */
void addTable(Message& message, const Table& table, Edition edition);
/** All about the table, for somebody who sits at it. */
Message detailsOf(const Table& table, Edition edition);
/** Somebody sat down: told to the others at the table. */
Message arrivalOf(const Player& player, const Table& table, int seat);

}  // namespace server
