// The engine's own part of a frame, without what the graphics device then does with it.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/headless/Robot.h"

using namespace engine;

namespace {

std::string nameOf(int i) { return (i % 3 == 0 ? "محمد علي " : "Çağrı Işık ") + std::to_string(i); }

/** Everything is painted anew, as while something moves. */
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
    for ([[maybe_unused]] auto frame : state) robot.program().draw();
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

void stillFrame(benchmark::State& state) {
    Robot robot;
    for (int i = 0; i < 60; ++i) robot.stage().root().add(make<Label>(nameOf(i)));
    robot.frame();
    for ([[maybe_unused]] auto frame : state) robot.program().pass(1.0 / 60);
}
BENCHMARK(stillFrame);

}  // namespace

BENCHMARK_MAIN();
