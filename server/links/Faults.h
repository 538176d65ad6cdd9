#pragma once
#include <cstddef>
#include <map>
#include <optional>
#include <string>

#include "server/links/Message.h"

namespace server {

/** Faults that the server causes on purpose, to test how clients react. All are off at first. Faults
 * that concern the next packet, request or move happen only once. */
struct Faults {
    /** The server closes a connection after it has sent this number of bytes, counted over all connections.
     * This happens only once. */
    std::optional<std::size_t> dropAfterSending;
    std::optional<std::size_t> dropAfterReading;
    int pieceSize = 0;  // sends at most this number of bytes at a time; 0: no limit

    /** The number of reconnecting clients that the server will refuse next. */
    int refusedHandshakes = 0;
    /** The number of reconnecting clients to which the server will give no answer next. */
    int ignoredHandshakes = 0;

    /** Milliseconds by which packets with this code are delayed, together with all packets after them. */
    std::map<int, double> delays;
    /** The body of the next packet with this code is cut to this number of bytes. The packet stays
     * valid otherwise. */
    std::map<int, std::size_t> cuts;
    /** The next request with this code gets this answer, and the rules ignore the request. */
    std::map<int, Message> denials;
    /** The server replaces the next move of this player by a different one, as if the player's time had run
     * out. */
    std::optional<int> swappedFor;
    /** In Rummy 500 and 101, the server ignores the next cards or tiles that this player lays. */
    std::optional<int> passedOverFor;
    /** In 101, a player who takes the left neighbour's discard gets the tile at once, and not only
     * when it is melded. */
    bool givesLeftTileAtOnce = false;
    /** The server closes the connection after it has sent the next packet with this code. */
    std::optional<int> dropAfterCode;
};

}  // namespace server
