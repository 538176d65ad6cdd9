#include "rules/OkeyCompletedHandChecker.h"

#include <algorithm>
#include <bit>

#include "rules/OkeyHand.h"

namespace {
using Rest = OkeyHand::Rest;
using Groups = std::vector<OkeyHand::Group>;

void addUnusedOkeys(Rest rest, Groups& groups) {
    while (rest.okeys > 0) groups.push_back(OkeyHand::takeUnusedOkey(rest));
}

/** Finds the first way to put every tile into a run or a set. Okeys may be left over. */
bool finishInRunsAndSets(const OkeyHand& hand, Rest rest, Groups& groups) {
    if (!rest.tiles) {
        addUnusedOkeys(rest, groups);
        return true;
    }
    return hand.visitGroups(rest, [&](const OkeyHand::Group& group, Rest left) {
        groups.push_back(group);
        if (finishInRunsAndSets(hand, left, groups)) return true;
        groups.pop_back();
        return false;
    });
}

bool finishInPairs(const OkeyHand& hand, Rest rest, Groups& groups) {
    for (OkeyHand::Group pair; rest.tiles; groups.push_back(pair))
        if (!hand.takePair(rest, pair)) return false;
    addUnusedOkeys(rest, groups);
    return true;
}

Groups mostPairs(const OkeyHand& hand) {
    Groups groups;
    const Rest everything = hand.everything();
    OkeyHand::Group pair;

    Rest singles{0, everything.okeys};
    for (Rest rest{everything.tiles, 0}; rest.tiles;) {
        const auto before = rest.tiles;
        if (hand.takePair(rest, pair))
            groups.push_back(pair);
        else
            singles.tiles |= before & ~rest.tiles;
    }
    while (singles.tiles && hand.takePair(singles, pair)) groups.push_back(pair);
    return groups;
}

/**
 * Finds the runs and sets that hold the most tiles. The result for each selection of remaining tiles is
 * stored, so that no selection is searched twice.
 */
class MostTiles {
public:
    explicit MostTiles(const OkeyHand& hand)
        : hand(hand), everything(hand.everything()), known((everything.tiles + 1u) * 3, unknown) {}

    Groups groups() {
        Groups groups;
        for (Rest rest = everything; rest.tiles;) {
            const int wanted = count(rest);
            const bool isGrouped = hand.visitGroups(rest, [&](const OkeyHand::Group& group, Rest left) {
                if (group.size + count(left) != wanted) return false;
                groups.push_back(group);
                rest = left;
                return true;
            });
            if (!isGrouped) rest = withoutLowest(rest);
        }
        return groups;
    }

private:
    static constexpr std::int8_t unknown = -1;

    static Rest withoutLowest(Rest rest) {
        return {static_cast<OkeyHand::TileSet>(rest.tiles & (rest.tiles - 1u)), rest.okeys};
    }

    int count(Rest rest) {
        const int atMost = std::popcount(rest.tiles) + rest.okeys;
        if (!rest.tiles || atMost < 3) return 0;
        std::int8_t& answer = known[rest.tiles * 3u + rest.okeys];
        if (answer != unknown) return answer;

        int most = 0;
        hand.visitGroups(rest, [&](const OkeyHand::Group& group, Rest left) {
            most = std::max(most, group.size + count(left));
            return most == atMost;
        });
        if (most < atMost - 1) most = std::max(most, count(withoutLowest(rest)));
        return answer = static_cast<std::int8_t>(most);
    }

    const OkeyHand& hand;
    const Rest everything;
    std::vector<std::int8_t> known;
};

void lay(const OkeyHand& hand, const Groups& groups, std::vector<Tile>& tiles,
         std::vector<OkeyGroup>& kinds) {
    for (const auto& group : groups) {
        kinds.push_back(group.kind);
        for (int place = 0; place < group.size; ++place) tiles.push_back(hand.tileOf(group.members[place]));
    }
}
}  // namespace

void OkeyCompletedHandChecker::isCompletedPreloader(const std::vector<Tile>& tiles, const Tile& okey,
                                                    Question question) {
    *this = {};
    const OkeyHand hand(tiles, okey);
    if (question == Question::bestNormal)
        return lay(hand, MostTiles(hand).groups(), BESTResultNormal, BESTResultNormalSolutionTypes);
    if (question == Question::best2D)
        return lay(hand, mostPairs(hand), BESTResult2D, BESTResult2DSolutionTypes);
    if (!hand.isWhole()) return;

    Groups groups;
    const bool isFinished =
        (question == Question::isFinished && finishInRunsAndSets(hand, hand.everything(), groups)) ||
        finishInPairs(hand, hand.everything(), groups);
    if (isFinished) lay(hand, groups, FINALresultSolution.emplace(), FINALresultSolutionTypes);
}
