#include "server/saloons/Table.h"

#include <algorithm>

#include "server/players/Player.h"
#include "server/saloons/Saloon.h"

namespace server {

namespace {
constexpr int gameRuns = 16;
}  // namespace

bool Table::Seat::hasPerson() const { return player && !player->isHouse && !botPlays; }

int Table::seatOf(const Player& player) const {
    for (int seat = 0; seat < rules.seats; ++seat) {
        const auto& place = seats[static_cast<std::size_t>(seat)];
        if (place.player == &player && !place.botPlays) return seat;
    }
    return nowhere;
}

int Table::taken() const {
    return static_cast<int>(std::ranges::count_if(seats, [](const Seat& seat) { return !seat.isFree(); }));
}

int Table::after(int seat) const {
    do {
        seat = (seat + 1) % rules.seats;
    } while (seats[static_cast<std::size_t>(seat)].isFree());
    return seat;
}

bool Table::hasPerson() const { return std::ranges::any_of(seats, &Seat::hasPerson); }

bool Table::isAnybodyAway() const {
    return std::ranges::any_of(seats, [](const Seat& seat) { return seat.player && seat.player->isAway(); });
}

bool Table::admits(const Player& player) const {
    return !kicked.contains(player.index) && player.wins >= rules.wins && player.gold >= rules.points;
}

int Table::nextHost() const {
    const int next = after(host);
    int seat = next;
    do {
        if (seats[static_cast<std::size_t>(seat)].hasPerson()) return seat;
        seat = after(seat);
    } while (seat != next);
    return next;
}

int Table::status() const {
    if (game) return gameRuns;
    int ready = 0;
    for (std::size_t seat = 0; seat < seats.size(); ++seat) {
        const bool isReady = !seats[seat].isFree() && (starting.isRunning() || seats[seat].isReady);
        ready |= isReady ? 1 << seat : 0;
    }
    return ready;
}

void Table::tell(const Message& message, const Player* except) const {
    for (const auto& seat : seats) {
        if (seat.player && !seat.botPlays && seat.player != except) seat.player->tell(message);
    }
}

}  // namespace server
