#pragma once
#include <functional>
#include <map>

#include "server/links/Packets.h"
#include "server/links/Sessions.h"

namespace server {

/** Finds the function that answers a packet. Each part of the server registers its functions when
 * World is created. */
class Requests {
public:
    using ByAnybody = std::function<void(Session&, const Fields&)>;
    using ByPlayer = std::function<void(Player&, const Fields&)>;

    void serveAnybody(const PacketKind& asked, ByAnybody answer) { byAnybody[asked] = std::move(answer); }
    void serve(const PacketKind& asked, ByPlayer answer) { byPlayer[asked] = std::move(answer); }

    /** Calls the function for this request. Throws BadPacket if the request needs a login and the client
     * isn't signed in. */
    void answer(Session& session, const Request& request) const;

private:
    std::map<PacketKind, ByAnybody> byAnybody;
    std::map<PacketKind, ByPlayer> byPlayer;
};

}  // namespace server
