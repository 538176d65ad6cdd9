#pragma once
#include <string_view>

#include "server/links/Bytes.h"
#include "server/links/Packets.h"

namespace server {

/** A packet that is being written. Each call appends one field to the body. */
class Message {
public:
    /** The code can be left out if this message will only be appended to another one. */
    explicit Message(int code = 0) : code(code) {}
    /** Begins a packet of this kind. If all packets of the kind have the same first byte in the body, this
     * byte is already written here. */
    explicit Message(const PacketKind& kind);
    Message(int code, Bytes body) : code(code), body(std::move(body)) {}

    Message& byte(int value) { return number(static_cast<std::uint64_t>(value), 1); }
    Message& flag(bool value) { return number(value ? 1 : 0, 1); }
    Message& int16(int value) { return number(static_cast<std::uint64_t>(value), 2); }
    Message& int32(int value) { return number(static_cast<std::uint64_t>(value), 4); }
    Message& real(double value);
    Message& text(std::string_view value);
    Message& append(const Message& part);

    int code;
    Bytes body;

private:
    Message& number(std::uint64_t value, int size);
};

}  // namespace server
