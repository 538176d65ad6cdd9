#include "server/links/Requests.h"

namespace server {

void Requests::answer(Session& session, const Request& request) const {
    const auto forAnybody = findByPacket(byAnybody, request.code, request.body);
    if (forAnybody != byAnybody.end()) return forAnybody->second(session, request.fields);
    if (!session.player) throw BadPacket("comes before the login");
    const auto forPlayer = findByPacket(byPlayer, request.code, request.body);
    if (forPlayer != byPlayer.end()) forPlayer->second(*session.player, request.fields);
}

}  // namespace server
