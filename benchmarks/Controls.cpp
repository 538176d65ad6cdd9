// Measures the engine alone, with the example gallery. No window and no graphics device are needed.
#include <benchmark/benchmark.h>

#include "engine/headless/Robot.h"
#include "examples/gallery/Gallery.h"

using namespace engine;

namespace {

void scrollTwoThousandRows(benchmark::State& state) {
    Robot robot;
    robot.stage().root().add(make<Gallery>());
    List& list = robot.the<List>();
    double position = 0;
    for ([[maybe_unused]] auto step : state) {
        position = position < list.greatestScrollPosition() ? position + 37 : 0;
        list.setScrollPosition(position);
        benchmark::DoNotOptimize(list.rows());
    }
}
BENCHMARK(scrollTwoThousandRows)->Unit(benchmark::kMicrosecond);

void collectEverythingForDrawing(benchmark::State& state) {
    Robot robot;
    robot.stage().root().add(make<Gallery>());
    robot.frame();
    Painter& painter = robot.program().painter();
    for ([[maybe_unused]] auto frame : state) {
        painter.begin({1280, 720});
        robot.stage().render(painter);
    }
    state.counters["draw_calls"] = double(painter.batches().size());
}
BENCHMARK(collectEverythingForDrawing)->Unit(benchmark::kMicrosecond);

}  // namespace

BENCHMARK_MAIN();
