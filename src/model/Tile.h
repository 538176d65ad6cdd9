#pragma once
#include <string>

/** One tile of Okey and 101. Tiles are values; `setIndex` tells which of the physical tiles it is. */
struct Tile {
    static constexpr int TYPE_MAVI = 0;        // blue
    static constexpr int TYPE_KIRMIZI = 1;     // red
    static constexpr int TYPE_SARI = 2;        // yellow
    static constexpr int TYPE_SIYAH = 3;       // black
    static constexpr int TYPE_SAHTE_OKEY = 4;  // the fake okey, which plays as the okey's colour and number

    explicit Tile(int type = -1, int code = -1, bool closedTile = false, int setIndex = -1,
                  bool okeyTile = false)
        : type(type), setIndex(setIndex), code(code), closedTile(closedTile), okeyTile(okeyTile) {}

    int type;                // -1 while we don't know the face
    int setIndex;            // the server's number of this tile; every request and echo names tiles by it
    int code;                // 1 to 13
    bool fakeJoker = false;  // a fake okey that a solver has given the okey's number
    bool closedTile;         // lies face down
    bool okeyTile;           // the wild tile of the running game

    /** Takes colour and number from the server's byte; a byte without a colour leaves the colour alone. */
    void createTileFromByte(int byte);
    int createByteFromTileForDebuggingOnly() const;

    bool hasFaceOf(const Tile& other) const { return type == other.type && code == other.code; }

    /** For error reports, so in one language: "MAVİ 7". */
    std::string getAsText() const;
};
