// Measures a table of Okey in the middle of a game: how long a frame takes while a finger drags a tile, how
// soon the screen shows a press, and how long whole games take.
#include <benchmark/benchmark.h>

#include "table/OkeyTable.h"

namespace {

/** Only one client can exist in a process, so all benchmarks of this file use the same table. */
OkeyTable& theTable() {
    static OkeyTable client;
    if (!OurPlayer::IsInTable()) {
        client.server().world().house.pace = 0;
        client.server().player(client.index()).gold = 1e9;
        client.playsWithHousePlayers();
    }
    return client;
}

/** Returns the table when all players have discarded tiles and it is our turn to discard one. */
OkeyTable& theFullTable() {
    OkeyTable& client = theTable();
    const auto isFull = [&] {
        return client.table().currentTurn > 8 && client.isOurTurn() &&
               client.table().playerTiles().size() == 15;
    };
    while (!isFull()) client.playsOneMove();
    client.waits(1);
    return client;
}

void wholeGames(benchmark::State& state) {
    OkeyTable& client = theTable();
    for (auto _ : state) {
        while (client.table().turnActive) client.playsOneMove();
        client.waitsUntil([&] { return client.table().turnActive; }, "the next deal", 60);
    }
    state.counters["protocolErrors"] = double(client.server().protocolErrors().size());
}
BENCHMARK(wholeGames)->Unit(benchmark::kMillisecond);

// The following benchmarks run last, because they let time pass for the client but not for the server. The
// game can't be continued normally after them.

void dragATile(benchmark::State& state) {
    OkeyTable& client = theFullTable();
    // The table should show as much as possible. When we play for pairs, there is a button at the discards of
    // every player. The chat messages add a speech bubble at every seat.
    LogicClass::mainClass->playForPairs();
    for (const int seat : {0, 1, 2, 3}) client.screen()->chatMesajiGeldi(seat, "Bol şans!");
    client.picksUp(client.rack().front());
    double x = 200;
    std::size_t most = 0;
    for (auto _ : state) {
        client.robot().move({x = x > 1000 ? 200 : x + 7, 300});
        client.robot().program().pass(1.0 / 60);
        client.robot().program().draw();
        most = std::max(most, client.robot().program().painter().batches().size());
    }
    state.counters["drawCalls"] = double(most);
    client.drops({640, 300});
}
BENCHMARK(dragATile)->Unit(benchmark::kMillisecond);

/** Measures the time from the press on a tile until a frame with the lifted tile is drawn. */
void pressATile(benchmark::State& state) {
    OkeyTable& client = theFullTable();
    const auto tile = client.rack().front();
    const Point place = client.middleOf(tile);
    for (auto _ : state) {
        client.robot().press(place);
        client.robot().program().pass(1.0 / 60);
        client.robot().program().draw();
        client.robot().release(place);
    }
}
BENCHMARK(pressATile)->Unit(benchmark::kMillisecond);

}  // namespace

BENCHMARK_MAIN();
