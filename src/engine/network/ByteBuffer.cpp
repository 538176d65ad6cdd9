#include "engine/network/ByteBuffer.h"

#include <bit>

#include "engine/text/Utf8.h"

namespace engine {

std::span<const std::uint8_t> ByteBuffer::take(std::int64_t length) {
    if (length < 0 || static_cast<std::uint64_t>(length) > remaining())
        throw EndOfData("wanted " + std::to_string(length) + " bytes at " + std::to_string(position) +
                        " of " + std::to_string(bytes.size()));
    const std::span<const std::uint8_t> taken(bytes.data() + position, static_cast<std::size_t>(length));
    position += taken.size();
    return taken;
}

void ByteBuffer::writeShort(int value) {
    writeByte(value >> 8);
    writeByte(value);
}

void ByteBuffer::writeInt(std::int64_t value) {
    for (int shift = 24; shift >= 0; shift -= 8) writeByte(static_cast<int>(value >> shift));
}

void ByteBuffer::writeDouble(double value) {
    const auto bits = std::bit_cast<std::uint64_t>(value);
    writeInt(static_cast<std::int64_t>(bits >> 32));
    writeInt(static_cast<std::int64_t>(bits & 0xFFFFFFFF));
}

void ByteBuffer::writeString(std::string_view text) {
    if (text.size() > 0xFFFF) throw std::length_error("a text of " + std::to_string(text.size()) + " bytes");
    writeShort(static_cast<int>(text.size()));
    bytes.insert(bytes.end(), text.begin(), text.end());
}

std::uint16_t ByteBuffer::readUnsignedShort() {
    const auto two = take(2);
    return static_cast<std::uint16_t>(two[0] << 8 | two[1]);
}

std::int16_t ByteBuffer::readShort() { return static_cast<std::int16_t>(readUnsignedShort()); }

std::int32_t ByteBuffer::readInt() {
    std::uint32_t value = 0;
    for (const auto byte : take(4)) value = value << 8 | byte;
    return static_cast<std::int32_t>(value);
}

double ByteBuffer::readDouble() {
    std::uint64_t bits = 0;
    for (const auto byte : take(8)) bits = bits << 8 | byte;
    return std::bit_cast<double>(bits);
}

std::string ByteBuffer::readString() { return readText(readUnsignedShort()); }

std::string ByteBuffer::readText(std::int64_t length) {
    const auto text = take(length);
    return validUtf8({reinterpret_cast<const char*>(text.data()), text.size()});
}

}  // namespace engine
