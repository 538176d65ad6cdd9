#include "server/saloons/Table.h"

#include <algorithm>

#include "server/players/Player.h"
#include "server/saloons/Saloon.h"

namespace server {

namespace {
constexpr int gameRuns = 16;
}  // namespace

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

bool Table::hasPerson() const {
    return std::ranges::any_of(
        seats, [](const Seat& seat) { return seat.player && !seat.player->isHouse && !seat.botPlays; });
}

int Table::status() const {
    if (game) return gameRuns;
    if (!starting.isRunning()) return 0;
    int ready = 0;
    for (std::size_t seat = 0; seat < seats.size(); ++seat) ready |= seats[seat].isFree() ? 0 : 1 << seat;
    return ready;
}

void Table::tell(const Message& message, const Player* except) const {
    for (const auto& seat : seats) {
        if (seat.player && !seat.botPlays && seat.player != except) seat.player->tell(message);
    }
}

}  // namespace server
