#include "engine/time/Timer.h"

#include "engine/Runtime.h"

namespace engine {

Timer::Timer(double intervalMillis, std::function<void()> tick, int count)
    : state(std::make_shared<State>(State{intervalMillis, std::move(tick), count})) {}

Timer::~Timer() { stop(); }

void Timer::start() {
    if (state->isRunning) return;
    state->isRunning = true;
    state->left = state->count;
    state->due = runMillis() + state->interval;
    auto& timers = runtime().timers;
    if (std::ranges::find(timers, state) == timers.end()) timers.push_back(state);
}

void Timer::stop() { state->isRunning = false; }

}  // namespace engine
