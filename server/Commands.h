#pragma once
#include <string>
#include <string_view>

namespace server {

class Server;

/** Does what a person typed, as "drop last" or "gold 7 5000", and says what came of it. Never throws. */
std::string command(Server& server, std::string_view line);

/** Every command with a line about it. */
std::string commandHelp();

}  // namespace server
