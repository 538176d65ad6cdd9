#pragma once
#include <string>

/** A tile of Okey or 101. Two tiles can have the same face, so packets name a tile by its `setIndex`. */
struct Tile {
    static constexpr int TYPE_MAVI = 0;        // blue
    static constexpr int TYPE_KIRMIZI = 1;     // red
    static constexpr int TYPE_SARI = 2;        // yellow
    static constexpr int TYPE_SIYAH = 3;       // black
    static constexpr int TYPE_SAHTE_OKEY = 4;  // the fake okey, which has the okey's colour and number

    explicit Tile(int type = -1, int code = -1, bool closedTile = false, int setIndex = -1,
                  bool okeyTile = false)
        : type(type), setIndex(setIndex), code(code), closedTile(closedTile), okeyTile(okeyTile) {}

    int type;                // the colour; -1 while the client doesn't know the tile's face
    int setIndex;            // the server's number for this tile, which packets use
    int code;                // the number on the tile, 1 to 13
    bool fakeJoker = false;  // a fake okey that the rules treat as a tile with the okey's face
    bool closedTile;         // the tile lies face down
    bool okeyTile;           // this is the wild tile of the running game

    /** Reads the colour and the number from the server's byte. If the byte contains no
     * colour, `type` keeps its value. */
    void createTileFromByte(int byte);
    int createByteFromTileForDebuggingOnly() const;

    bool hasFaceOf(const Tile& other) const { return type == other.type && code == other.code; }

    /** Returns a text for error reports, such as "MAVİ 7". It is the same in all languages of the program. */
    std::string getAsText() const;
};
