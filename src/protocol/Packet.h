// What travels between the client and the game server. Start here, then ConnectionSocket.
#pragma once
#include "engine/network/ByteBuffer.h"

/** A message to the game server: its code and a big-endian body, written once, field by field. */
class Packet {
public:
    explicit Packet(int code) : packetID(code) {}

    void putByte(int value) { buffer.writeByte(value); }
    void putBoolean(bool flag) { buffer.writeBoolean(flag); }
    void putShort(int value) { buffer.writeShort(value); }
    void putInt(std::int64_t value) { buffer.writeInt(value); }
    void putDouble(double value) { buffer.writeDouble(value); }
    /** The form of every text that we send: two bytes of length, then UTF-8. */
    void putUTFStringWithShortInformer(std::string_view text) { buffer.writeString(text); }
    /** Four bytes of length, then the low byte of each 16-bit unit. */
    void putString(std::string_view text);
    /** Two bytes that count the following bytes, then each 16-bit unit. */
    void putStringWithShortLengthInformerEachChar2Byte(std::string_view text);

    int bufferSize() const { return static_cast<int>(buffer.size()); }
    std::span<const std::uint8_t> body() const { return buffer.all(); }

    /** Reads a text of an incoming body. A length above 32,767 counts as negative and fails like a missing
     * end. */
    static std::string readUTFStringWithShortInformer(engine::ByteBuffer& bytes);
    /** Length of the text last read, or -666 while it is unknown; for error reports. */
    static inline int lastL = 0;

    const int packetID;

private:
    engine::ByteBuffer buffer;
};
