#include "rules/Opening101.h"

#include <array>
#include <utility>

#include "rules/FakeOkey.h"

namespace {

constexpr int colors = 4, highest = 13;
constexpr std::size_t smallestMeld = 3, longestRun = 5, fullSet = 4;

/** The search stops after this number of steps, which take a few milliseconds, and returns the best result so
 * far. None of a million test hands with two okeys needed a third of these steps. */
constexpr int mostSteps = 50'000;

/**
 * Takes the highest tile and tries every meld that contains this tile. Also tries to leave the tile on the
 * rack. In each case, the search continues in the same way with the remaining tiles.
 *
 * A `place` is an index in `tiles`, which has one entry for each number and colour. The entries are sorted by
 * number, beginning with 1, and then by colour.
 */
class Search {
public:
    Search(const std::vector<Tile>& hand, const Tile& okey, int pointsNeeded) : bestPoints(pointsNeeded - 1) {
        for (const Tile& tile : hand) {
            const Tile played = asPlayed(tile, okey);
            if (tile.okeyTile)
                okeys.push_back(tile);
            else if (hasKnownFace(played))
                putBack(tile, placeOf(played.type, played.code));
        }
    }

    std::vector<TileGroup> run() {
        goOn(placeOf(colors - 1, highest));
        return std::move(best);
    }

private:
    static int placeOf(int color, int number) { return (number - 1) * colors + color; }
    static int numberAt(int place) { return place / colors + 1; }

    TileGroup& at(int place) { return tiles[std::size_t(place)]; }
    Tile take(int place) {
        const Tile tile = at(place).back();
        at(place).pop_back();
        worthLeft -= numberAt(place);
        return tile;
    }
    void putBack(const Tile& tile, int place) {
        at(place).push_back(tile);
        worthLeft += numberAt(place);
    }
    Tile takeOkey() {
        const Tile okey = okeys.back();
        okeys.pop_back();
        return okey;
    }

    /** Continues the search at the index `place`. All tiles with a higher index are already in a meld or left
     * on the rack. */
    void goOn(int place) {
        while (place >= 0 && at(place).empty()) --place;
        const bool isOneLeft = staying > 0 || place >= 0 || !okeys.empty();
        if (points > bestPoints && isOneLeft) {
            bestPoints = points;
            best = melds;
        }
        const int mostToCome = worthLeft + highest * int(okeys.size());
        if (place < 0 || points + mostToCome <= bestPoints || ++steps > mostSteps) return;

        const Tile tile = take(place);
        TileGroup meld{tile};
        tryRuns(meld, numberAt(place), place);
        trySets(meld, place, place);
        ++staying;
        goOn(place);
        --staying;
        putBack(tile, place);
    }

    void goOnWith(const TileGroup& meld, int worth, int place) {
        if (meld.size() < smallestMeld) return;
        melds.push_back(meld);
        points += worth;
        goOn(place);
        points -= worth;
        melds.pop_back();
    }

    /** Tries the runs in which the tile at `place` is the highest tile, apart from okeys. An okey may also
     * have a higher number in the run. */
    void tryRuns(TileGroup& run, int last, int place) {
        extendDownwards(run, last, place);
        if (okeys.empty() || last == highest) return;
        run.push_back(takeOkey());
        tryRuns(run, last + 1, place);
        okeys.push_back(run.back());
        run.pop_back();
    }
    void extendDownwards(TileGroup& run, int last, int place) {
        const int size = int(run.size()), first = last - size + 1;
        goOnWith(run, size * (first + last) / 2, place);
        if (run.size() == longestRun || first == 1) return;
        const int below = placeOf(place % colors, first - 1);
        const bool isThere = !at(below).empty();
        if (!isThere && okeys.empty()) return;
        run.insert(run.begin(), isThere ? take(below) : takeOkey());
        extendDownwards(run, last, place);
        isThere ? putBack(run.front(), below) : okeys.push_back(run.front());
        run.erase(run.begin());
    }

    /** Extends the set with tiles of the same number whose index is lower than `last`, and with okeys. */
    void trySets(TileGroup& set, int last, int place) {
        const int number = numberAt(place), firstColor = placeOf(0, number);
        goOnWith(set, number * int(set.size()), place);
        if (set.size() == fullSet) return;
        for (int other = last - 1; other >= firstColor; --other) {
            if (at(other).empty()) continue;
            set.push_back(take(other));
            trySets(set, other, place);
            putBack(set.back(), other);
            set.pop_back();
        }
        if (okeys.empty()) return;
        set.push_back(takeOkey());
        trySets(set, firstColor, place);
        okeys.push_back(set.back());
        set.pop_back();
    }

    static constexpr std::size_t faces = colors * highest;
    std::array<TileGroup, faces> tiles;
    TileGroup okeys;
    int worthLeft = 0;  // the sum of the numbers of all tiles in `tiles`
    int staying = 0;    // how many tiles were left on the rack
    int steps = 0;

    std::vector<TileGroup> melds, best;
    int points = 0, bestPoints;
};

}  // namespace

std::vector<TileGroup> findOpening101(const std::vector<Tile>& hand, const Tile& okey, int pointsNeeded) {
    return Search(hand, okey, pointsNeeded).run();
}
