// Measures a table of 101 whose meld area is full: how long a frame takes while a finger drags a tile, and
// how long the client needs to find the tiles that can be laid or added.
#include <benchmark/benchmark.h>

#include "table/Yuzbir.h"

namespace {

constexpr int fullRack = 22, meldsOnTable = 25, tilesInMeld = 4;

/** Returns a table with runs of four tiles in every row. It is our turn and our rack is full, so
 * that there are many possible moves. Only one client can exist in a process, so all benchmarks
 * of this file use this table. */
ScriptedTableOf101& theFullTable() {
    static ScriptedTableOf101 client;
    if (!client.game().isEmpty()) return client;
    server::Message state =
        server::Message{server::tells::gameState}.flag(true).byte(9).byte(0).byte(250).flag(true).int16(5);
    state.byte(client.indicator).int16(101).byte(5);
    state.byte(fullRack);
    constexpr std::array colours{0x20, 0x30, 0x40, 0x50};
    for (int tile = 0; tile < fullRack; ++tile)
        state.byte(colours[std::size_t(tile % 4)] + tile / 4 * 2 + 1).byte(100 + tile);
    for (int seat = 0; seat < 4; ++seat) state.byte(0);
    for (int seat = 0; seat < 4; ++seat) state.int16(0).flag(true).flag(true).int16(110);
    state.byte(meldsOnTable);
    for (int meld = 0, set = 0; meld < meldsOnTable; ++meld) {
        state.flag(true).flag(false).flag(false).byte(tilesInMeld);
        const int first = 2 + meld / 4 % 3 * 3;
        for (int tile = 0; tile < tilesInMeld; ++tile)
            state.byte(set++).byte(colours[std::size_t(meld % 4)] + first + tile);
    }
    client.hears(state.byte(0).byte(0)).waits(2);
    return client;
}

void dragATile(benchmark::State& state) {
    ScriptedTableOf101& client = theFullTable();
    for (const int seat : {0, 1, 2, 3})
        LogicClass::mainClass->getMasaEkrani()->chatMesajiGeldi(seat, "Bol şans!");
    client.robot().press(client.middleOf(client.tileWithSet(100)));
    double x = 200;
    std::size_t most = 0;
    for (auto _ : state) {
        client.robot().move({x = x > 1000 ? 200 : x + 7, 600});
        client.robot().program().pass(1.0 / 60);
        client.robot().program().draw();
        most = std::max(most, client.robot().program().painter().batches().size());
    }
    state.counters["drawCalls"] = double(most);
    client.robot().release({640, 600});
}
BENCHMARK(dragATile)->Unit(benchmark::kMillisecond);

void whatCanBeLaidAndAdded(benchmark::State& state) {
    TilesOf101& game = theFullTable().game();
    for (auto _ : state) {
        game.recount();
        game.calculateAddables();
    }
    state.counters["melds"] = double(game.melds.size());
}
BENCHMARK(whatCanBeLaidAndAdded)->Unit(benchmark::kMillisecond);

}  // namespace

BENCHMARK_MAIN();
