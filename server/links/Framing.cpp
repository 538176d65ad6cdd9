#include "server/links/Framing.h"

#include "server/links/Message.h"

namespace server {

namespace {
constexpr std::size_t headSize = Frame::headSize;
constexpr int longestBody = 65'536;
}  // namespace

Bytes Frame::encoded() const {
    Message head{code};
    head.byte(code).int32(index).int32(acknowledged).int32(static_cast<int>(body.size()));
    head.body.insert(head.body.end(), body.begin(), body.end());
    return std::move(head.body);
}

void FrameReader::add(std::span<const std::uint8_t> bytes) {
    waiting.erase(waiting.begin(), waiting.begin() + static_cast<std::ptrdiff_t>(start));
    start = 0;
    waiting.insert(waiting.end(), bytes.begin(), bytes.end());
}

std::optional<Frame> FrameReader::next() {
    const auto arrived = std::span<const std::uint8_t>(waiting).subspan(start);
    if (arrived.size() < headSize) return {};
    ByteReader head{arrived.first(headSize)};
    Frame frame;
    frame.code = head.int8();
    frame.index = head.int32();
    frame.acknowledged = head.int32();
    const int length = head.int32();
    if (length < 0 || length > longestBody) throw BadPacket("frame of " + std::to_string(length) + " bytes");

    const std::size_t size = headSize + static_cast<std::size_t>(length);
    if (arrived.size() < size) return {};
    frame.body.assign(arrived.begin() + headSize, arrived.begin() + static_cast<std::ptrdiff_t>(size));
    start += size;
    return frame;
}

}  // namespace server
