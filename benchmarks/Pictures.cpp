// Measures how long an edition's pictures take to load, until the main screens can be shown, and how long the
// longest single frame takes meanwhile. Gin is measured, because it has the most pictures. The program opens
// a real window. With SDL_VIDEODRIVER=offscreen it needs no screen.
#include <benchmark/benchmark.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "assets/Assets.h"
#include "engine/Runtime.h"
#include "engine/desktop/DesktopHost.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"

namespace {
using Steady = std::chrono::steady_clock;
constexpr auto frameTime = std::chrono::microseconds(16667);

double millisSince(Steady::time_point start) {
    return std::chrono::duration<double, std::milli>(Steady::now() - start).count();
}

void loadPictures(benchmark::State& state) {
    const auto program = std::filesystem::read_symlink("/proc/self/exe");
    engine::DesktopOptions options;
    options.installDirectory = program.parent_path().parent_path().string();
    engine::Runtime runtime(engine::desktopHost(options));
    Start::setGameCode(Edition::gin);
    const auto screens = runtime.stage().root().add(engine::make<MainClassS>());
    runtime.pass(0);

    double longestFrame = 0;
    for ([[maybe_unused]] auto pass : state) {
        Assets::loadAssets(&*screens);
        for (auto last = Steady::now(); Assets::tumEkranReferanslariniEkleEndRuntimeMillis == 0;) {
            const auto start = Steady::now();
            runtime.pass(std::chrono::duration<double>(start - last).count());
            last = start;
            longestFrame = std::max(longestFrame, millisSince(start));
            std::this_thread::sleep_until(start + frameTime);
        }
    }
    state.counters["longest_frame_ms"] = longestFrame;
}
BENCHMARK(loadPictures)->Iterations(1)->Unit(benchmark::kMillisecond)->UseRealTime();
}  // namespace

BENCHMARK_MAIN();
