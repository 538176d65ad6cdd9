#include "rules/Table101MeldFinder.h"

#include <algorithm>
#include <utility>

#include "rules/FakeOkey.h"

namespace {
int tileValueForSorting(const Tile& tile) { return tile.code * 500 + tile.type; }

/** Holds the melds that were found so far, and the tiles that are in no meld yet. */
class Search {
public:
    Search(const std::vector<Tile>& tiles, const Tile& okey) : okey(okey) {
        for (const Tile& tile : tiles) (tile.okeyTile ? okeys : pool).push_back(asPlayed(tile, okey));
        std::stable_sort(pool.begin(), pool.end(), [](const Tile& a, const Tile& b) {
            return tileValueForSorting(a) > tileValueForSorting(b);
        });
    }

    void findMelds() {
        while (takeMeld(Okeys::spared) || takeMeld(Okeys::used)) {
        }
        for (auto& meld : melds)
            if (meld.kind == MeldKind::run) std::reverse(meld.tiles.begin(), meld.tiles.end());
        // Two rounds are needed: if the first one puts an okey in front of a run, another tile may fit in
        // front of the okey.
        for (int round = 0; round < 2; ++round) {
            for (auto& meld : melds)
                if (meld.kind == MeldKind::run) extendDownwards(meld.tiles);
            for (auto& meld : melds)
                if (meld.kind == MeldKind::set) fillUp(meld.tiles);
            for (auto& meld : melds)
                if (meld.kind == MeldKind::run) addOkeysAtEnds(meld.tiles);
        }
    }

    void findPairs() {
        for (std::size_t place = 0; place + 1 < pool.size();) {
            if (pool[place].hasFaceOf(pool[place + 1])) {
                melds.push_back({{pool[place], pool[place + 1]}, MeldKind::set});
                pool.erase(pool.begin() + place, pool.begin() + place + 2);
            } else {
                ++place;
            }
        }
        while (!pool.empty() && !okeys.empty()) {
            melds.push_back({{pool.front(), takeOkey()}, MeldKind::set});
            pool.erase(pool.begin());
        }
    }

    struct Meld {
        TileGroup tiles;
        MeldKind kind;
    };
    std::vector<Meld> melds;
    std::vector<Tile> pool;   // tiles in no meld yet, the highest first
    std::vector<Tile> okeys;  // okeys in no meld yet, in the order of the hand

private:
    enum class Okeys { spared, used };
    static constexpr int wild = -1;
    static constexpr int none = -2;
    using Places = std::vector<int>;  // indexes in `pool`; `wild` for an okey

    int find(int type, int code) const {
        const auto found = std::find_if(pool.begin(), pool.end(),
                                        [&](const Tile& tile) { return tile.hasFaceOf(Tile(type, code)); });
        return found == pool.end() ? none : int(found - pool.begin());
    }

    Tile take(int place) {
        const Tile tile = pool[place];
        pool.erase(pool.begin() + place);
        return tile;
    }

    Tile takeOkey() {
        const Tile tile = okeys.front();
        okeys.erase(okeys.begin());
        return tile;
    }

    /** Takes the first meld of three tiles that it finds. With `Okeys::used`, one of the tiles may be an
     * okey. */
    bool takeMeld(Okeys use) {
        const bool mayUseOkey = use == Okeys::used && !okeys.empty();
        if (use == Okeys::used && !mayUseOkey) return false;
        for (int first = 0; first < int(pool.size()); ++first) {
            if (const Places set = setFrom(first, mayUseOkey); !set.empty()) return take(set, MeldKind::set);
            if (const Places run = runFrom(first, mayUseOkey); !run.empty()) return take(run, MeldKind::run);
        }
        return false;
    }

    bool take(Places places, MeldKind kind) {
        TileGroup tiles;
        for (const int place : places) tiles.push_back(place == wild ? takeOkey() : pool[place]);
        std::sort(places.rbegin(), places.rend());
        for (const int place : places)
            if (place != wild) take(place);
        melds.push_back({std::move(tiles), kind});
        return true;
    }

    Places setFrom(int first, bool mayUseOkey) const {
        Places set{first};
        for (int place = 0; place < int(pool.size()) && set.size() < 3; ++place) {
            const bool isNewColor = std::none_of(
                set.begin(), set.end(), [&](int member) { return pool[member].type == pool[place].type; });
            if (pool[place].code == pool[first].code && isNewColor) set.push_back(place);
        }
        if (set.size() == 2 && mayUseOkey) set.push_back(wild);
        return set.size() == 3 ? set : Places{};
    }

    /** Looks for a run with the tile at `first` and lower tiles. An okey may replace one of the three
     * tiles. */
    Places runFrom(int first, bool mayUseOkey) const {
        const auto [type, code] = std::pair(pool[first].type, pool[first].code);
        const int second = find(type, code - 1), third = find(type, code - 2);
        if (second != none && third != none) return {first, second, third};
        if (!mayUseOkey) return {};
        if (second != none) return code == 13 ? Places{first, second, wild} : Places{wild, first, second};
        if (third != none) return {first, wild, third};
        return {};
    }

    int startOf(const TileGroup& run) const {
        return ScoreCalculator101::getStartTypeAndCodeForSequenceArray(run, okey).code;
    }

    void extendDownwards(TileGroup& run) {
        for (;;) {
            const auto [type, first] = ScoreCalculator101::getStartTypeAndCodeForSequenceArray(run, okey);
            const int below = first > 1 ? find(type, first - 1) : none;
            if (below == none) return;
            run.insert(run.begin(), take(below));
        }
    }

    void fillUp(TileGroup& set) {
        if (set.size() != 3) return;
        const int number = ScoreCalculator101::getStartCodeForSetArray(set, okey);
        const auto fits = std::find_if(pool.begin(), pool.end(), [&](const Tile& tile) {
            return tile.code == number && std::none_of(set.begin(), set.end(), [&](const Tile& member) {
                       return member.hasFaceOf(tile);
                   });
        });
        if (fits != pool.end())
            set.push_back(take(int(fits - pool.begin())));
        else if (!okeys.empty())
            set.push_back(takeOkey());
    }

    void addOkeysAtEnds(TileGroup& run) {
        if (!okeys.empty() && startOf(run) + int(run.size()) <= 13) run.push_back(takeOkey());
        if (!okeys.empty() && startOf(run) > 1) run.insert(run.begin(), takeOkey());
    }

    const Tile okey;
};

TileGroup shown(TileGroup tiles) {
    std::transform(tiles.begin(), tiles.end(), tiles.begin(), asShown);
    return tiles;
}
}  // namespace

void Table101MeldFinder::isCompletedPreloader(const std::vector<Tile>& tiles, const Tile& okey,
                                              Wanted wanted) {
    *this = {};
    Search search(tiles, okey);
    if (wanted == Wanted::runsAndSets) {
        search.findMelds();
        meldsNormalFinal.emplace();
        for (auto& meld : search.melds) {
            meldsNormalFinal->push_back(shown(std::move(meld.tiles)));
            meldKindsNormalFinal.push_back(meld.kind);
        }
    } else {
        search.findPairs();
        meldsDoubleFinal.emplace();
        for (auto& pair : search.melds) meldsDoubleFinal->push_back(shown(std::move(pair.tiles)));
        search.pool.insert(search.pool.end(), search.okeys.begin(), search.okeys.end());
        remainingTilesAtDouble = shown(std::move(search.pool));
    }
}
