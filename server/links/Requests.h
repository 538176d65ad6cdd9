#pragma once
#include <functional>
#include <map>

#include "server/links/Packets.h"
#include "server/links/Sessions.h"

namespace server {

/** Which rule answers which packet. Each topic enters its own when the world is made. */
class Requests {
public:
    using ByAnybody = std::function<void(Session&, const Fields&)>;
    using ByPlayer = std::function<void(Player&, const Fields&)>;

    void serveAnybody(const PacketKind& asked, ByAnybody answer) { byAnybody[asked] = std::move(answer); }
    void serve(const PacketKind& asked, ByPlayer answer) { byPlayer[asked] = std::move(answer); }

    /** Throws BadPacket when it comes from somebody who is not signed in and has to be. */
    void answer(Session& session, const Request& request) const;

private:
    std::map<PacketKind, ByAnybody> byAnybody;
    std::map<PacketKind, ByPlayer> byPlayer;
};

}  // namespace server
