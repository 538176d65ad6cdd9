#pragma once
#include <functional>
#include <map>

#include "server/links/Layout.h"
#include "server/links/Sessions.h"

namespace server {

/** Which rule answers which packet. Each topic enters its own when the world is made. */
class Requests {
public:
    using ByAnybody = std::function<void(Session&, const Fields&)>;
    using ByPlayer = std::function<void(Player&, const Fields&)>;

    void serveAnybody(int code, int subCode, ByAnybody answer) {
        byAnybody[{code, subCode}] = std::move(answer);
    }
    void serveAnybody(int code, ByAnybody answer) {
        serveAnybody(code, PacketRow::noSubCode, std::move(answer));
    }
    void serve(int code, int subCode, ByPlayer answer) { byPlayer[{code, subCode}] = std::move(answer); }
    void serve(int code, ByPlayer answer) { serve(code, PacketRow::noSubCode, std::move(answer)); }

    /** Throws BadPacket when it comes from somebody who is not signed in and has to be. */
    void answer(Session& session, const Request& request) const;

private:
    using Key = std::pair<int, int>;
    std::map<Key, ByAnybody> byAnybody;
    std::map<Key, ByPlayer> byPlayer;
};

}  // namespace server
