// Packets by the names that the server has for them.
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
/** What came from the server. */
inline const PacketRow& rowOf(const Frame& told) { return rowFor(serverPackets(), told.code, told.body); }
/** What a client wants. */
inline const PacketRow& rowOf(const Request& asked) {
    return rowFor(clientPackets(), asked.code, asked.body);
}

inline bool isOneOf(const Request& asked, std::initializer_list<PacketKind> kinds) {
    return std::ranges::any_of(kinds,
                               [&](const PacketKind& kind) { return kind.fits(asked.code, asked.body); });
}

/** Such as `block id="ada" block=1`. */
inline std::string inWords(const Request& asked) {
    return rowOf(asked).name + (" " + asked.fields.described());
}

/** For tests that fail. The same kind may be told and asked. */
inline void PrintTo(const PacketKind& kind, std::ostream* out) {
    for (const auto rows : {serverPackets(), clientPackets()})
        for (const auto& row : rows)
            if (row == kind) *out << row.name << ' ';
}

}  // namespace server
