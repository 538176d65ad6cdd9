#include "protocol/Packet.h"

#include "engine/text/Utf8.h"

namespace {

std::vector<int> unitsOf(std::string_view text) {
    std::vector<int> units;
    for (const char32_t letter : engine::toCodePoints(text)) {
        if (letter > 0xFFFF) {
            units.push_back(static_cast<int>(0xD800 + ((letter - 0x10000) >> 10)));
            units.push_back(static_cast<int>(0xDC00 + ((letter - 0x10000) & 0x3FF)));
        } else {
            units.push_back(static_cast<int>(letter));
        }
    }
    return units;
}

}  // namespace

void Packet::putString(std::string_view text) {
    const auto units = unitsOf(text);
    putInt(static_cast<std::int64_t>(units.size()));
    for (const int unit : units) putByte(unit);
}

void Packet::putStringWithShortLengthInformerEachChar2Byte(std::string_view text) {
    const auto units = unitsOf(text);
    if (units.size() > 0x7FFF) throw std::length_error("text too long for a packet");
    putShort(static_cast<int>(units.size() * 2));
    for (const int unit : units) putShort(unit);
}

std::string Packet::readUTFStringWithShortInformer(engine::ByteBuffer& bytes) {
    lastL = -666;
    lastL = bytes.readShort();
    return bytes.readText(lastL);
}
