#pragma once
#include <cstdint>
#include <span>
#include <string_view>

namespace server {

/** Identifies a kind of packet by its code. If several kinds share a code, the first byte of the body
 * distinguishes them. */
struct PacketKind {
    static constexpr int anyByte = -1000;

    int code;
    int firstByte = anyByte;

    /** The kind of the packets with this code and layout. If the layout begins with a constant, as in
     * "b 12, i gold", all these packets have this constant as their first byte. */
    static constexpr PacketKind of(int code, std::string_view layout) {
        constexpr std::string_view digits = "0123456789";
        if (!layout.starts_with("b ") || digits.find(layout[2]) == digits.npos) return {code};
        int number = 0;
        for (const char digit : layout.substr(2, layout.find_first_not_of(digits, 2) - 2))
            number = 10 * number + (digit - '0');
        return {code, number};
    }

    /** True if a received packet is of this kind. */
    bool fits(int itsCode, std::span<const std::uint8_t> body) const {
        if (itsCode != code) return false;
        return firstByte == anyByte || (!body.empty() && static_cast<std::int8_t>(body[0]) == firstByte);
    }

    auto operator<=>(const PacketKind&) const = default;
};

/** Finds the entry for a received packet, in a map or set whose keys are kinds of packets. */
template <class ByKind>
auto findByPacket(const ByKind& map, int code, std::span<const std::uint8_t> body) {
    const auto found = map.find(PacketKind{code});
    if (found != map.end() || body.empty()) return found;
    return map.find(PacketKind{code, static_cast<std::int8_t>(body[0])});
}

#define PACKET(name, code, layout) inline constexpr auto name = PacketKind::of(code, layout);
/** The packets that clients send. */
namespace asks {
#include "server/links/ClientPackets.def"
}
/** The packets that the server sends. */
namespace tells {
#include "server/links/ServerPackets.def"
}
#undef PACKET

}  // namespace server
