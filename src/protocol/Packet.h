// The messages between the client and the game server. Read this file first, then ConnectionSocket.h.
#pragma once
#include "engine/network/ByteBuffer.h"

/** A message to the game server. It has a code and a big-endian body, to which the fields are
 * added one by one. */
class Packet {
public:
    explicit Packet(int code) : packetID(code) {}

    void putByte(int value) { buffer.writeByte(value); }
    void putBoolean(bool flag) { buffer.writeBoolean(flag); }
    void putShort(int value) { buffer.writeShort(value); }
    void putInt(std::int64_t value) { buffer.writeInt(value); }
    void putDouble(double value) { buffer.writeDouble(value); }
    /** Adds a text in the usual format: two bytes for the length, then UTF-8. */
    void putUTFStringWithShortInformer(std::string_view text) { buffer.writeString(text); }
    /** Adds a text as four bytes for the length, then the low byte of each UTF-16 code unit. */
    void putString(std::string_view text);
    /** Adds a text as two bytes for the length in bytes, then the two bytes of each UTF-16 code unit. */
    void putStringWithShortLengthInformerEachChar2Byte(std::string_view text);

    int bufferSize() const { return static_cast<int>(buffer.size()); }
    std::span<const std::uint8_t> body() const { return buffer.all(); }

    /** Reads a text from the body of a received packet. The length is a signed number. Lengths above
     * 32,767 are therefore read as negative and cause an exception. */
    static std::string readUTFStringWithShortInformer(engine::ByteBuffer& bytes);
    /** The length of the text that was read last, for error reports. -666 means that the length itself
     * could not be read. */
    static inline int lastL = 0;

    const int packetID;

private:
    engine::ByteBuffer buffer;
};
