#pragma once
#include <optional>

#include "server/links/Bytes.h"

namespace server {

/** A packet in the form in which it is sent: a head of 13 bytes, then the body. */
struct Frame {
    int code = 0;
    int index = 0;
    int acknowledged = 0;
    Bytes body;

    Bytes encoded() const;
    std::size_t size() const { return headSize + body.size(); }
    static constexpr std::size_t headSize = 13;
};

/** Puts frames together from received bytes. These may contain a part of a frame, or several frames. */
class FrameReader {
public:
    void add(std::span<const std::uint8_t> bytes);
    /** The next complete frame, if one has arrived. Throws BadPacket if its length is impossible, because the
     * frames after it can't be found then. */
    std::optional<Frame> next();

private:
    Bytes waiting;
    std::size_t start = 0;
};

}  // namespace server
