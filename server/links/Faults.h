#pragma once
#include <cstddef>
#include <map>
#include <optional>
#include <string>

#include "server/links/Message.h"

namespace server {

/** What shall go wrong between this server and its clients. Everything is off at first; one-time faults
 * reset. */
struct Faults {
    // The link
    std::optional<std::size_t> dropAfterSending;  // bytes from now on, over all links; the next one is lost
    std::optional<std::size_t> dropAfterReading;
    int pieceSize = 0;  // writes at most so many bytes at a time; 0: all there is

    // The resend handshake
    int refusedHandshakes = 0;
    int ignoredHandshakes = 0;

    // Packets by their code
    std::map<int, double> delays;      // milliseconds that these, and all behind them, are held back
    std::map<int, std::size_t> cuts;   // once: the body ends early, the frame is valid
    std::map<int, Message> denials;    // once: this request is answered with that, and nothing else happens
    std::optional<int> swappedFor;     // once: this player's next move is answered with another tile or area
    std::optional<int> passedOverFor;  // once: what this player lays is not confirmed
    bool givesLeftTileAtOnce = false;  // in 101, and not when the turn that melds it ends
    std::optional<int> dropAfterCode;  // once: the link is lost right after this packet
};

}  // namespace server
