#pragma once
#include <string>
#include <string_view>

namespace server {

class Server;

/** Executes a typed command such as "drop last" or "gold 7 5000", and returns the answer to print. Never
 * throws: errors are reported in the answer, too. */
std::string command(Server& server, std::string_view line);

/** The list of all commands, with a short description of each. */
std::string commandHelp();

}  // namespace server
