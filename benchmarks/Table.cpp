// A table of Okey in the middle of a game: what a frame costs while a finger drags a tile, how soon a press
// is answered, and how fast whole games go.
#include <benchmark/benchmark.h>

#include "table/OkeyTable.h"

namespace {

/** A process holds one client, so all measure at the same table. */
OkeyTable& theTable() {
    static OkeyTable client;
    if (!OurPlayer::IsInTable()) {
        client.server().world().house.pace = 0;
        client.server().player(client.index()).gold = 1e9;
        client.playsWithHousePlayers();
    }
    return client;
}

/** Discards on every pile, and a tile to get rid of. */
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

// The last ones let time go by at the client only, which the server would not forgive for long.

void dragATile(benchmark::State& state) {
    OkeyTable& client = theFullTable();
    LogicClass::mainClass->playForPairs();  // every pile gets its button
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

/** From the finger to the frame that shows the tile lifted. */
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
