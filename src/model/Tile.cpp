#include "model/Tile.h"

#include <array>
#include <cstdint>

namespace {
// In the server's byte, the tile's number is added to the base of its colour. The bases
// are ordered by colour code.
constexpr std::array<int, 5> byteBases{80, 64, 48, 32, 16};
constexpr std::array<const char*, 5> colorTexts{"MAVİ", "KIRMIZI", "SARI", "SİYAH", "SAHTE OKEY"};

bool hasColor(const Tile& tile) { return tile.type >= Tile::TYPE_MAVI && tile.type <= Tile::TYPE_SAHTE_OKEY; }
}  // namespace

void Tile::createTileFromByte(int byte) {
    const int value = static_cast<std::int8_t>(byte);
    for (int color = TYPE_SAHTE_OKEY; color >= TYPE_MAVI; --color)
        if (value > byteBases[color]) type = color;
    code = value & 0x0F;
}

int Tile::createByteFromTileForDebuggingOnly() const {
    return (hasColor(*this) ? byteBases[type] : 0) | code;
}

std::string Tile::getAsText() const {
    if (!hasColor(*this)) return "";
    if (type == TYPE_SAHTE_OKEY) return colorTexts[type];
    return std::string(colorTexts[type]) + " " + std::to_string(code);
}
