// Finds the name and the description of a packet in the server's tables.
#pragma once
#include <algorithm>
#include <ostream>
#include <stdexcept>

#include "server/links/Framing.h"
#include "server/links/Layout.h"
#include "server/links/Sessions.h"

namespace asks = server::asks;
namespace tells = server::tells;

namespace server {

inline const PacketRow& rowFor(std::span<const PacketRow> rows, int code,
                               std::span<const std::uint8_t> body) {
    for (const auto& row : rows)
        if (row.fits(code, body)) return row;
    throw std::logic_error("no row describes packet " + std::to_string(code));
}
/** The description of a packet that the server has sent. */
inline const PacketRow& rowOf(const Frame& told) { return rowFor(serverPackets(), told.code, told.body); }
/** The description of a packet that a client has sent. */
inline const PacketRow& rowOf(const Request& asked) {
    return rowFor(clientPackets(), asked.code, asked.body);
}

inline bool isOneOf(const Request& asked, std::initializer_list<PacketKind> kinds) {
    return std::ranges::any_of(kinds,
                               [&](const PacketKind& kind) { return kind.fits(asked.code, asked.body); });
}

/** Writes a client's packet as text, such as `block id="ada" block=1`. */
inline std::string inWords(const Request& asked) {
    return rowOf(asked).name + (" " + asked.fields.described());
}

/** Prints the name of a kind of packet when a test fails. If the server and the client use the same code for
 * different packets, both names are printed. */
inline void PrintTo(const PacketKind& kind, std::ostream* out) {
    for (const auto rows : {serverPackets(), clientPackets()})
        for (const auto& row : rows)
            if (row == kind) *out << row.name << ' ';
}

}  // namespace server
