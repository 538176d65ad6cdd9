#pragma once
#include <optional>

#include "server/links/Bytes.h"

namespace server {

/** One packet on the wire: 13 bytes of head, then the body. */
struct Frame {
    int code = 0;
    int index = 0;
    int acknowledged = 0;
    Bytes body;

    Bytes encoded() const;
    std::size_t size() const { return headSize + body.size(); }
    static constexpr std::size_t headSize = 13;
};

/** Puts frames together again from bytes that arrive in pieces, or several frames at once. */
class FrameReader {
public:
    void add(std::span<const std::uint8_t> bytes);
    /** The next whole frame; throws BadPacket when the stream can no longer be followed. */
    std::optional<Frame> next();

private:
    Bytes waiting;
    std::size_t start = 0;
};

}  // namespace server
