#include "events/tournament/Standing.h"

#include <algorithm>

#include "model/OurPlayer.h"
#include "model/Player.h"

namespace {
bool isUs(const std::string& account) { return account == OurPlayer::us.facebookID; }
constexpr int noSingleWinner = -1;
}  // namespace

std::vector<std::shared_ptr<Player>> Standing::playersOf(std::size_t table) const {
    const auto& all = report.playersLevel1;
    const auto size = static_cast<std::size_t>(std::max(0, report.eachTablePlayerAmount));
    const auto first = std::min(table * size, all.size()), last = std::min(first + size, all.size());
    return {all.begin() + std::ptrdiff_t(first), all.begin() + std::ptrdiff_t(last)};
}

bool Standing::isFinalist(const Player& player) const {
    return std::ranges::count(report.playerFIDsFinal, player.facebookID) > 0;
}

bool Standing::isDecided(std::size_t table) const {
    return std::ranges::any_of(playersOf(table), [this](const auto& player) { return isFinalist(*player); });
}

std::shared_ptr<Player> Standing::finalistAt(std::size_t seat) const {
    if (seat >= report.playerFIDsFinal.size()) return nullptr;
    const auto found = std::ranges::find(report.playersLevel1, report.playerFIDsFinal[seat],
                                         [](const auto& player) { return player->facebookID; });
    return found == report.playersLevel1.end() ? nullptr : *found;
}

bool Standing::isOurTableDecided() const {
    for (std::size_t table = 0; table < tableCount; ++table)
        if (isDecided(table) && std::ranges::any_of(playersOf(table), [](const auto& player) {
                return isUs(player->facebookID);
            }))
            return true;
    return false;
}

bool Standing::areWeInTheFinal() const { return std::ranges::any_of(report.playerFIDsFinal, isUs); }

bool Standing::isFinalFull() const {
    return static_cast<int>(report.playerFIDsFinal.size()) == report.playersRequiredForFinalTable;
}

bool Standing::isWinner(std::size_t seat) const {
    return report.isGameFinalized &&
           (report.winnerSeat == noSingleWinner || report.winnerSeat == static_cast<int>(seat));
}

bool Standing::haveWeWon() const {
    const auto& finalists = report.playerFIDsFinal;
    return report.winnerSeat >= 0 && static_cast<std::size_t>(report.winnerSeat) < finalists.size() &&
           isUs(finalists[static_cast<std::size_t>(report.winnerSeat)]);
}
