#pragma once
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/** Thrown when more bytes are read than are left, or when a length is negative. */
struct EndOfData : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/**
 * A buffer of bytes with numbers in big-endian order. Writing appends bytes at the end. Reading begins at the
 * start, and continues after the last byte that was read.
 */
class ByteBuffer {
public:
    ByteBuffer() = default;
    explicit ByteBuffer(std::span<const std::uint8_t> bytes) : bytes(bytes.begin(), bytes.end()) {}

    void writeByte(int value) { bytes.push_back(static_cast<std::uint8_t>(value)); }
    void writeBoolean(bool value) { writeByte(value ? 1 : 0); }
    void writeShort(int value);
    void writeInt(std::int64_t value);
    void writeDouble(double value);
    /** Writes the length in two bytes, then the text as UTF-8. Throws
     * std::length_error above 65,535 bytes. */
    void writeString(std::string_view text);
    void writeBytes(std::span<const std::uint8_t> more) {
        bytes.insert(bytes.end(), more.begin(), more.end());
    }

    std::int8_t readByte() { return static_cast<std::int8_t>(take(1)[0]); }
    std::uint8_t readUnsignedByte() { return take(1)[0]; }
    bool readBoolean() { return take(1)[0] != 0; }
    std::int16_t readShort();
    std::uint16_t readUnsignedShort();
    std::int32_t readInt();
    double readDouble();
    /** Reads a text that `writeString` wrote. Invalid UTF-8 is replaced by U+FFFD. */
    std::string readString();
    std::string readText(std::int64_t length);
    std::span<const std::uint8_t> readBytes(std::int64_t length) { return take(length); }

    std::size_t remaining() const { return bytes.size() - position; }
    std::size_t size() const { return bytes.size(); }
    void rewind() { position = 0; }
    void clear() { bytes.clear(), position = 0; }
    std::span<const std::uint8_t> all() const { return bytes; }

private:
    std::span<const std::uint8_t> take(std::int64_t length);

    std::vector<std::uint8_t> bytes;
    std::size_t position = 0;
};

}  // namespace engine
