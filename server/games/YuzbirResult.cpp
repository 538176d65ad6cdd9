// What a game of 101 is worth to whom.
#include <algorithm>

#include "server/World.h"
#include "server/games/YuzbirGame.h"

namespace server {

namespace {
enum Result { second = 50, lost = 76, tied = 84, won = 87 };  // as they travel

constexpr int pointsForOkey = 101;
constexpr int pointsForFinisher = -101;
constexpr int pointsWithoutOpening = 202;
}  // namespace

bool YuzbirGame::areTogether(int one, int other) const {
    return one == other || (table.rules.team != 0 && one % 2 == other % 2);
}

int YuzbirGame::finalPoints(int each, const std::optional<Finish>& finish) const {
    int points = 0;
    if (finish && each == seat) {
        points = pointsForFinisher;
    } else if (const auto& opened = openingOf(each)) {
        for (const auto& tile : handOf(each).tiles) {
            points += tile.face == okey ? pointsForOkey : plainFace(tile.face, okey) & 15;
        }
        if (opened->withPairs) points *= 2;
    } else {
        points = pointsWithoutOpening;
    }
    const bool isDoubled = finish && (finish->withOkey || finish->withPairs) && !areTogether(each, seat);
    return (isDoubled ? 2 * points : points) + penalties[static_cast<std::size_t>(each)];
}

void YuzbirGame::end(const std::optional<Finish>& finish) {
    std::array<int, 4> points{};
    std::vector<std::size_t> ranking;  // the seats, fewest points first
    for (std::size_t each = 0; each < table.seats.size(); ++each) {
        if (table.seats[each].isFree()) continue;
        points[each] = finalPoints(static_cast<int>(each), finish);
        ranking.push_back(each);
    }
    std::ranges::stable_sort(ranking, {}, [&](std::size_t each) { return points[each]; });

    const auto best = ranking.front();
    const auto isWithBest = [&](std::size_t each) {
        return areTogether(static_cast<int>(each), static_cast<int>(best));
    };
    const auto isAsGood = [&](std::size_t each) { return points[each] == points[best]; };
    const bool isTie =
        std::ranges::any_of(ranking, [&](auto each) { return isAsGood(each) && !isWithBest(each); });

    std::array<int, 4> results{lost, lost, lost, lost};
    GameRounds::Outcome outcome;
    if (isTie) {
        // Of two teams, nobody is better off than their partner.
        std::erase_if(ranking, [&](auto each) { return !table.rules.team && !isAsGood(each); });
        const int stakes = table.rules.stake * table.taken();
        for (const auto each : ranking) {
            results[each] = tied;
            outcome.gold[each] = stakes / static_cast<int>(ranking.size());
        }
    } else {
        outcome = GameRounds::stakesWonBy(table, static_cast<int>(best));
        for (const auto each : ranking) {
            if (isWithBest(each)) results[each] = won;
        }
        // The second has the own stake back, where somebody is left to lose one.
        const bool hasSecond =
            !table.rules.team && ranking.size() > 2 && points[ranking[1]] < points[ranking[2]];
        if (hasSecond) {
            results[ranking[1]] = second;
            outcome.gold[ranking[1]] = table.rules.stake;
            outcome.gold[best] -= table.rules.stake;
        }
    }

    Message result{98};
    result.flag(finish.has_value());
    if (finish) result.byte(seat).byte(finish->dropped.face).flag(finish->withOkey).flag(finish->withPairs);
    for (const int each : points) result.int16(each);
    for (const int each : results) result.byte(each);
    for (const int each : outcome.gold) result.int32(each);
    table.tell(result.int32(0));
    world.rounds.finished(table, outcome);
}

}  // namespace server
