// Measures how many small packets the client can receive in a second. This includes the search for the
// function that reads each packet.
#include <benchmark/benchmark.h>

#include "engine/headless/Robot.h"
#include "facades/LogicClass.h"
#include "protocol/ConnectionSocket.h"

namespace {

constexpr int packetsAtOnce = 50'000;

/** Returns many small packets in one piece, as they arrive when the server has sent a lot at once. */
std::vector<std::uint8_t> burst() {
    engine::ByteBuffer frames;
    for (int index = 1; index <= packetsAtOnce; ++index) {
        frames.writeByte(-1);  // the code of a packet that no function reads
        frames.writeInt(index);
        frames.writeInt(0);
        frames.writeInt(6);
        frames.writeInt(0x583C0001);
        frames.writeShort(20);
    }
    return {frames.all().begin(), frames.all().end()};
}

void smallPackets(benchmark::State& state) {
    engine::Robot robot;
    LogicClass session(nullptr);
    const engine::Owner listener;
    ConnectionSocket connection;
    connection.on(ByteAktarmaEvent::BYTEE, &listener, [&session](engine::Event& event) {
        session.gelenPaketiIncele(*event.as<ByteAktarmaEvent>().aktarilacakBytelar);
    });
    connection.connectToHost("127.0.0.1", 1);
    robot.frame();
    const auto bytes = burst();
    for ([[maybe_unused]] auto pass : state) {
        state.PauseTiming();
        robot.network().last().send(bytes);
        state.ResumeTiming();
        robot.frame();
    }
    state.SetItemsProcessed(state.iterations() * packetsAtOnce);
}
BENCHMARK(smallPackets);

}  // namespace

BENCHMARK_MAIN();
