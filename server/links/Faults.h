#pragma once
#include <cstddef>
#include <map>
#include <optional>
#include <string>

#include "server/links/Message.h"

namespace server {

/** Faults that the server causes on purpose, to test how clients react. All are off at first. Those marked
 * with "once" are switched off after they have happened. */
struct Faults {
    /** Once: the server closes a connection after it has sent this number of bytes, counted
     * over all connections. */
    std::optional<std::size_t> dropAfterSending;
    std::optional<std::size_t> dropAfterReading;
    int pieceSize = 0;  // sends at most this number of bytes at a time; 0: no limit

    /** The number of reconnecting clients that the server will refuse next. */
    int refusedHandshakes = 0;
    /** The number of reconnecting clients to which the server will give no answer next. */
    int ignoredHandshakes = 0;

    /** Milliseconds by which packets with this code are delayed, together with all packets after them. */
    std::map<int, double> delays;
    /** Once: the body of the next packet with this code is cut to this number of bytes. The packet stays
     * valid otherwise. */
    std::map<int, std::size_t> cuts;
    /** Once: the next request with this code gets this answer, and the rules ignore the request. */
    std::map<int, Message> denials;
    /** Once: the server executes another move than the one that this player sends, as if the player's
     * time had run out. */
    std::optional<int> swappedFor;
    /** Once: in Rummy 500, the server ignores the cards that this player lays on the table. */
    std::optional<int> passedOverFor;
    /** In 101, a player who takes the left neighbour's discard gets the tile at once, and not only
     * when it is melded. */
    bool givesLeftTileAtOnce = false;
    /** Once: the server closes the connection after it has sent a packet with this code. */
    std::optional<int> dropAfterCode;
};

}  // namespace server
