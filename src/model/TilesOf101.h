#pragma once
#include "model/Seats.h"
#include "model/TilesInPlay.h"
#include "rules/Table101MeldFinder.h"

/** A run, set or pair that lies on the table. */
struct LaidMeld {
    TilesInPlay::Group tiles;
    bool isSet = false, isPair = false;

    int area() const { return isPair ? TileInfo::tileOfAreaMELDS_DOUBLE : TileInfo::tileOfAreaMELDS_NORMAL; }
};

/**
 * A running game of 101. What we lay, add and take in our turn shows at once and is kept as a list of moves,
 * which goes to the server with our discard. Its echoes confirm the moves one by one; rollBack() undoes the
 * rest.
 */
class TilesOf101 : public TilesInPlay {
public:
    using Meld = std::shared_ptr<LaidMeld>;
    static constexpr int tilesPerHand = 21;

    TilesOf101() : TilesInPlay({.slots = 32, .rowLength = 16, .roomForGroups = 15}) {}
    void clear() override;
    /** Apart from the groups, so that no new tile is taken for a part of one. */
    int findEmptyPosition() const override;

    // ---- Opening

    /** What opening takes now: points of runs and sets, or pairs. */
    int open101Value = 101;
    int open101DoubleValue = 5;
    /** What somebody opened with: the points, or how many pairs. */
    struct Opened {
        bool isWithMelds;
        int value;
    };
    Seats<std::optional<Opened>> openings;
    Seats<int> penalties;
    int ourSeat = -1;

    enum class Opening { none, melds, pairs };
    /** How we have opened, or have begun to. */
    Opening ourOpening = Opening::none;
    bool isOpeningVerified() const { return openings[ourSeat].has_value(); }
    bool hasAnybodyOpenedWithPairs() const;
    /** We may add to what lies there. */
    bool hasOpened() const;
    /** What runs and sets must still be worth; 0 when we need none to open. */
    int pointsToOpen() const;
    /** The rack holds enough pairs to open with, but too few of them stand by themselves. */
    bool hasScatteredPairs() const;

    // ---- What our rack shows

    /** Tiles that stand side by side in one row. */
    std::vector<Group> rackGroups() const;
    /** After every change of the rack. */
    void recount();
    int meldPoints = 0, pairCount = 0;
    /** What is left in our hand once we have opened. */
    int remainingPoints() const;
    /** So that the hand can open, if there is a way. */
    void sortByMelds();
    void sortByPairs();

    // ---- Melds on the table

    // In the order in which they were laid, by anybody: the server names them by their place.
    std::vector<Meld> melds, pairs;
    void layMeld(const Meld& meld);
    Meld meldAt(bool isPair, int index) const;

    /** A way to add one face to one meld: at an end, or in the place of an okey. */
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
    /** One must be left for the discard; an okey that is set free will do. */
    bool isEnoughLeftAfter(const Addable& place) const { return place.okey || tilesOnRack() > 1; }

    // ---- Our moves

    struct Move {
        /** As the server numbers them. */
        enum Type { openMeld = 1, takeFromLeft = 2, addToMeld = 3, dropTile = 4 } type;
        /** Its place in the latest batch. */
        int eventIndex = -1;
        /** Laid, or added to. */
        Meld meld = nullptr;
        /** Of the meld as it was laid. */
        Group tiles = {};
        /** Added or discarded. */
        Record tile = nullptr;
        /** The okey that an added tile set free. */
        Record okey = nullptr;
        bool atEnd = true;
    };
    std::vector<Move> moves;

    struct Answer {
        bool isDone = false;
        /** Why not: the key of a text, or nothing to say. */
        const char* refusal = nullptr;
        /** With this we begin to open. */
        bool isAnnounced = false;
    };
    Answer layMelds();
    Answer layPairs();
    Answer add(const Record& tile, const Addable& place);
    /** The tile that gains most. */
    Answer addBest();

    /** A tile that we took and must meld still stands on the rack. */
    bool mustMeldFirst() const;
    void confirm(int eventIndex);
    struct Undone {
        bool take = false, discard = false;
    };
    /** All that isn't confirmed goes back to where it was. */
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
    /** In this turn. */
    int laidPoints = 0, laidPairs = 0;
};
