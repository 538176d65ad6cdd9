#pragma once
#include "model/Seats.h"
#include "model/TilesInPlay.h"
#include "rules/Table101MeldFinder.h"

/** A run, a set or a pair on the table. */
struct LaidMeld {
    TilesInPlay::Group tiles;
    bool isSet = false, isPair = false;

    int area() const { return isPair ? TileInfo::tileOfAreaMELDS_DOUBLE : TileInfo::tileOfAreaMELDS_NORMAL; }
};

/**
 * A running game of 101. When we lay, add or take tiles in our turn, the client shows this at once and stores
 * it in a list of moves. The list is sent to the server with our discard. The server confirms the moves one
 * by one, and rollBack() undoes the others.
 */
class TilesOf101 : public TilesInPlay {
public:
    using Meld = std::shared_ptr<LaidMeld>;
    static constexpr int tilesPerHand = 21;

    TilesOf101() : TilesInPlay({.slots = 32, .rowLength = 16, .roomForGroups = 15}) {}
    void clear() override;
    /** Prefers a slot between two free slots, so that a new tile doesn't look like a part of a group. */
    int findEmptyPosition() const override;

    // ---- Opening the hand

    /** To open, a player needs this many points in runs and sets, or `open101DoubleValue` pairs. */
    int open101Value = 101;
    int open101DoubleValue = 5;
    /** How a player has opened. `value` is the number of points, or the number of pairs. */
    struct Opened {
        bool isWithMelds;
        int value;
    };
    Seats<std::optional<Opened>> openings;
    Seats<int> penalties;
    int ourSeat = -1;

    enum class Opening { none, melds, pairs };
    /** Whether we open our hand with runs and sets or with pairs. The value is `none` until we lay our first
     * run, set or pair. */
    Opening ourOpening = Opening::none;
    bool isOpeningVerified() const { return openings[ourSeat].has_value(); }
    bool hasAnybodyOpenedWithPairs() const;
    /** True if we have opened our hand. We may then add tiles to the melds on the table. */
    bool hasOpened() const;
    /** Returns the points that we still have to lay in runs and sets to open our hand.
     * Returns 0 if we need none. */
    int pointsToOpen() const;
    /** True if we have enough pairs to open, but can't lay them yet, because the two tiles of some pairs
     * aren't side by side on the rack. */
    bool hasScatteredPairs() const;

    // ---- Our rack

    /** Returns the groups on our rack. A group is a number of tiles side by side in one row. */
    std::vector<Group> rackGroups() const;
    /** Updates the points and the number of pairs. Call this after each change of the rack. */
    void recount();
    int meldPoints = 0, pairCount = 0;
    /** Returns the points of the tiles that are left in our hand. They are doubled
     * if we opened with pairs. */
    int remainingPoints() const;
    /** Sorts our rack by runs and sets. Prefers runs and sets that have enough points to open our hand. */
    void sortByMelds();
    void sortByPairs();

    // ---- Melds on the table

    // The melds and pairs of all players, in the order in which they were laid. Packets
    // name a meld by its index.
    std::vector<Meld> melds, pairs;
    void layMeld(const Meld& meld);
    Meld meldAt(bool isPair, int index) const;

    /** A place where a tile can be added to a meld: at one of its ends, or instead of an okey. */
    struct Addable {
        Tile target;
        Meld meld;
        Record okey;
        bool atEnd = true;
    };
    const std::vector<Addable>& addables() const { return places; }
    void calculateAddables();
    bool fits(const Tile& tile) const;
    bool fits(const Tile& tile, const Addable& place) const;
    /** True if we keep a tile for our discard after we have added one. If the added tile replaces an okey,
     * we can discard the okey. */
    bool isEnoughLeftAfter(const Addable& place) const { return place.okey || tilesOnRack() > 1; }

    // ---- Our moves

    struct Move {
        /** The kind of move. The values are the server's codes. */
        enum Type { openMeld = 1, takeFromLeft = 2, addToMeld = 3, dropTile = 4 } type;
        /** The index of the move in the list that we last sent to the server. */
        int eventIndex = -1;
        /** The meld that we laid, or to which we added a tile. */
        Meld meld = nullptr;
        /** The tiles that the meld had when we laid it. */
        Group tiles = {};
        /** The tile that we added or discarded. */
        Record tile = nullptr;
        /** The okey that returned to our rack when we put another tile in its place. */
        Record okey = nullptr;
        bool atEnd = true;
    };
    std::vector<Move> moves;

    struct Answer {
        bool isDone = false;
        /** The key of a text that explains why the move isn't possible, or null. */
        const char* refusal = nullptr;
        /** True if this is our first step to open the hand. The client then informs the other players. */
        bool isAnnounced = false;
    };
    Answer layMelds();
    Answer layPairs();
    Answer add(const Record& tile, const Addable& place);
    /** Adds the most useful tile of our rack to a meld. */
    Answer addBest();

    /** True if a tile that we took from the previous player is still on our rack. We must
     * lay it before we discard. */
    bool mustMeldFirst() const;
    void confirm(int eventIndex);
    struct Undone {
        bool take = false, discard = false;
    };
    /** Undoes all moves that the server hasn't confirmed. */
    Undone rollBack();

protected:
    std::vector<int> slotsFor(const std::vector<int>& groupSizes, int others) const override;

private:
    Answer layFound(const std::vector<TileGroup>& found, const std::vector<MeldKind>& kinds, Opening how);
    void returnToRack(const Record& tile);
    std::size_t tilesOnRack() const;
    TileGroup knownTilesOnRack() const;
    void arrangeFaces(const std::vector<TileGroup>& melds);
    void addPlacesOfRun(const Meld& meld);
    void addPlacesOfSet(const Meld& meld);
    TileGroup facesOf(const Group& group) const;

    ScoreCalculator101 calculator;
    Table101MeldFinder pairFinder;
    std::vector<Addable> places;
    /** The points and the pairs that we have laid in this turn. */
    int laidPoints = 0, laidPairs = 0;
};
