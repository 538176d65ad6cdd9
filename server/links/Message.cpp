#include "server/links/Message.h"

#include <bit>
#include <limits>

namespace server {

Message::Message(const PacketKind& kind) : code(kind.code) {
    if (kind.firstByte != PacketKind::anyByte) byte(kind.firstByte);
}

Message& Message::number(std::uint64_t value, int size) {
    for (int shift = (size - 1) * 8; shift >= 0; shift -= 8) {
        body.push_back(static_cast<std::uint8_t>(value >> shift));
    }
    return *this;
}

Message& Message::real(double value) { return number(std::bit_cast<std::uint64_t>(value), 8); }

Message& Message::text(std::string_view value) {
    if (value.size() > std::numeric_limits<std::int16_t>::max())
        throw std::length_error("text too long for a packet");
    int16(static_cast<int>(value.size()));
    body.insert(body.end(), value.begin(), value.end());
    return *this;
}

Message& Message::append(const Message& part) {
    body.insert(body.end(), part.body.begin(), part.body.end());
    return *this;
}

}  // namespace server
