#include "server/games/YuzbirRanking.h"

#include <algorithm>

namespace server {

YuzbirRanking rankingOf(const std::array<std::optional<int>, 4>& points, int stake, bool inTeams) {
    std::vector<std::size_t> order;  // seats; the one with the fewest points is the first element
    for (std::size_t seat = 0; seat < points.size(); ++seat) {
        if (points[seat]) order.push_back(seat);
    }
    std::ranges::stable_sort(order, {}, [&](std::size_t seat) { return points[seat]; });

    const auto best = order.front();
    const auto isWithBest = [&](std::size_t seat) {
        return seat == best || (inTeams && seat % 2 == best % 2);
    };
    const auto isAsGood = [&](std::size_t seat) { return points[seat] == points[best]; };
    const bool isTie =
        std::ranges::any_of(order, [&](auto seat) { return isAsGood(seat) && !isWithBest(seat); });

    YuzbirRanking ranking;
    int stakes = stake * static_cast<int>(order.size());
    // With only two players, the second one has simply lost.
    const bool hasSecond = !isTie && !inTeams && order.size() > 2 && points[order[1]] < points[order[2]];
    if (hasSecond) {
        ranking.results[order[1]] = YuzbirRanking::second;
        ranking.outcome.gold[order[1]] = stake;
        stakes -= stake;
    }
    std::erase_if(order, [&](auto seat) { return isTie ? !inTeams && !isAsGood(seat) : !isWithBest(seat); });
    for (const auto seat : order) {
        ranking.results[seat] = isTie ? YuzbirRanking::tied : YuzbirRanking::won;
        ranking.outcome.won[seat] = !isTie;
        ranking.outcome.drawn[seat] = isTie;
        ranking.outcome.gold[seat] = stakes / static_cast<int>(order.size());
    }
    return ranking;
}

}  // namespace server
