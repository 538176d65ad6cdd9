#include "saloon/SaloonView.h"

#include "engine/text/Utf8.h"
#include "model/Player.h"

namespace {

/** Whether `one` is listed before `other`. Players with the abilities VIP, boost or shield are listed first.
 * Players with the same abilities are sorted by their gold, then by name. */
bool standsBefore(const Player& one, const Player& other) {
    const auto rank = [](const Player& player) {
        return std::tuple(!player.isVIP, !player.isBOOST, !player.isSHIELD, -player.point);
    };
    if (rank(one) != rank(other)) return rank(one) < rank(other);
    return engine::compareNoCase(one.facebookName, other.facebookName) < 0;
}

}  // namespace

void SaloonView::sortByStanding(Collection& players) {
    const auto isBefore = [](const Record& one, const Record& other) {
        return standsBefore(*one.as<Player>(), *other.as<Player>());
    };
    // If the order hasn't changed, the list stays as it is and doesn't have to be redrawn.
    if (std::is_sorted(players.begin(), players.end(), isBefore)) return;
    std::vector<Record> sorted(players.begin(), players.end());
    std::ranges::stable_sort(sorted, isBefore);
    players.removeAll();
    for (const Record& player : sorted) players.append(player);
}
