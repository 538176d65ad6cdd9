#include "rules/ScoreCalculator101.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "rules/FakeOkey.h"

namespace {
bool isOkey(const Tile& tile) { return tile.okeyTile; }

/** The index of the first tile that isn't an okey, or the group's size if all its tiles are okeys. */
std::size_t firstPlain(const TileGroup& group) {
    return std::find_if_not(group.begin(), group.end(), isOkey) - group.begin();
}
}  // namespace

void ScoreCalculator101::isCompletedPreloader(const std::vector<TileGroup>& groups, const Tile& okey,
                                              int handSize) {
    *this = {};
    isCompletedNormal(groups, okey, handSize);
    isCompletedDouble(groups, handSize);
}

void ScoreCalculator101::isCompletedNormal(const std::vector<TileGroup>& groups, const Tile& okey,
                                           int handSize) {
    meldPointsNormal = 0;
    int tiles = 0;
    for (TileGroup group : groups) {
        if (group.size() < 3) continue;
        const bool isSet = isArraySet(group, okey);
        bool isRun = false;
        // A set with two okeys may be worth more as a run: 5, 6, 7 instead of 5, 5, 5.
        if (!isSet || std::count_if(group.begin(), group.end(), isOkey) == 2) {
            isRun = isArraySequence(group, okey);
            if (!isRun) {
                std::reverse(group.begin(), group.end());
                isRun = isArraySequence(group, okey);
            }
        }
        if (!isSet && !isRun) continue;

        meldPointsNormal += std::max(isSet ? getArrayWorth(group, MeldKind::set, okey) : 0,
                                     isRun ? getArrayWorth(group, MeldKind::run, okey) : 0);
        tiles += int(group.size());
        meldTypesNormal.push_back(isSet ? MeldKind::set : MeldKind::run);
        meldsNormal.push_back(std::move(group));
    }
    isFinishedNormal = tiles == handSize;
}

void ScoreCalculator101::isCompletedDouble(const std::vector<TileGroup>& groups, int handSize) {
    std::copy_if(groups.begin(), groups.end(), std::back_inserter(meldsDouble), [](const TileGroup& group) {
        return group.size() == 2 && isMakingDouble(group[0], group[1]);
    });
    meldPointsDouble = int(meldsDouble.size());
    isFinishedDouble = 2 * meldPointsDouble == handSize;
}

bool ScoreCalculator101::isArraySet(const TileGroup& group, const Tile& okey) {
    if (group.size() < 3 || group.size() > 4) return false;
    const int number = getStartCodeForSetArray(group, okey);
    unsigned colors = 0;
    for (const Tile& tile : group) {
        if (isOkey(tile)) continue;
        const Tile played = asPlayed(tile, okey);
        if (!hasKnownFace(played) || played.code != number || colors >> played.type & 1) return false;
        colors |= 1u << played.type;
    }
    return colors != 0;
}

bool ScoreCalculator101::isArraySequence(const TileGroup& group, const Tile& okey) {
    const auto [type, first] = getStartTypeAndCodeForSequenceArray(group, okey);
    const int size = int(group.size());
    if (size < 3 || type == -1 || first < 1 || first + size - 1 > 13) return false;
    for (int place = 0; place < size; ++place)
        if (!isOkey(group[place]) && !asPlayed(group[place], okey).hasFaceOf(Tile(type, first + place)))
            return false;
    return true;
}

bool ScoreCalculator101::isMakingDouble(const Tile& first, const Tile& second) {
    if (isOkey(first) || isOkey(second)) return true;
    // Two fake okeys are a pair, even if the server gave them different numbers.
    return first.type == second.type && (first.code == second.code || first.type == Tile::TYPE_SAHTE_OKEY);
}

int ScoreCalculator101::getStartCodeForSetArray(const TileGroup& meld, const Tile& okey) {
    const auto place = firstPlain(meld);
    return place == meld.size() ? -1 : asPlayed(meld[place], okey).code;
}

ScoreCalculator101::SequenceStart ScoreCalculator101::getStartTypeAndCodeForSequenceArray(
    const TileGroup& meld, const Tile& okey) {
    const auto place = firstPlain(meld);
    if (place == meld.size()) return {};
    const Tile tile = asPlayed(meld[place], okey);
    return {tile.type, tile.code - int(place)};
}

int ScoreCalculator101::getArrayWorth(const TileGroup& meld, MeldKind readAs, const Tile& okey) {
    const int setNumber = getStartCodeForSetArray(meld, okey);
    const int runStart = getStartTypeAndCodeForSequenceArray(meld, okey).code;
    int worth = 0;
    for (int place = 0; place < int(meld.size()); ++place) {
        if (!isOkey(meld[place]))
            worth += asPlayed(meld[place], okey).code;
        else
            worth += readAs == MeldKind::set ? setNumber : runStart + place;
    }
    return worth;
}
