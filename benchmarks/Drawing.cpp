// Measures the engine's own part of drawing a frame. The work of the graphics device isn't included.
#include <benchmark/benchmark.h>

#include <cstdlib>

#include "engine/Engine.h"
#include "engine/headless/Robot.h"
#include "engine/network/Socket.h"

using namespace engine;

static std::size_t allocations = 0;
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* place = std::malloc(size)) return place;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* place) noexcept { std::free(place); }
[[gnu::noinline]] void operator delete(void* place, std::size_t) noexcept { std::free(place); }

namespace {

std::string nameOf(int i) { return (i % 3 == 0 ? "محمد علي " : "Çağrı Işık ") + std::to_string(i); }

/** Measures frames in which everything is painted again. This happens while something on the screen moves. */
void pictures(benchmark::State& state) {
    Robot robot;
    auto& root = robot.stage().root();
    const auto pictureCount = int(state.range(0)), textCount = int(state.range(1));
    for (int i = 0; i < pictureCount; ++i) {
        const auto picture = root.add(make<Image>(Texture::ofColor(white)));
        picture->moveTo({i % 40 * 32.0, i / 40 * 40.0});
        picture->setRotation(i * 0.01);
        picture->setColor(0x8080FF);
    }
    for (int i = 0; i < textCount; ++i)
        root.add(make<Label>(nameOf(i), TextStyle{.size = 20}))->moveTo({i % 8 * 160.0, i / 8 * 80.0});
    robot.frame();
    const std::size_t before = allocations;
    for ([[maybe_unused]] auto frame : state) robot.program().draw();
    state.counters["allocations"] = double(allocations - before) / double(state.iterations());
    state.counters["drawCalls"] = double(robot.program().painter().batches().size());
}
BENCHMARK(pictures)->ArgNames({"pictures", "texts"})->Args({600, 0})->Args({0, 60})->Args({600, 60});

void newTexts(benchmark::State& state) {
    Robot robot;
    const auto label = robot.stage().root().add(make<Label>("", TextStyle{.size = 20}));
    int i = 0;
    for ([[maybe_unused]] auto text : state) {
        label->setText(nameOf(i++));
        benchmark::DoNotOptimize(label->width());
    }
}
BENCHMARK(newTexts);

/** Measures frames without a visible change, while a connection is open and timers run. */
void stillFrame(benchmark::State& state) {
    Robot robot;
    for (int i = 0; i < 60; ++i) robot.stage().root().add(make<Label>(nameOf(i)));
    int counted = 0;
    const auto count = [&counted] { ++counted; };
    Timer timer(2, count);
    timer.start();
    every(&robot.stage(), 0.05, count);
    everyFrame(&robot.stage(), count);
    Socket socket;
    socket.connect("127.0.0.1", 1, 5000);
    robot.advance(1);
    const std::size_t before = allocations;
    for ([[maybe_unused]] auto frame : state) robot.frame();
    state.counters["allocations"] = double(allocations - before);
}
BENCHMARK(stillFrame);

}  // namespace

BENCHMARK_MAIN();
