#include "server/Timers.h"

#include <algorithm>
#include <utility>

namespace server {

namespace {
// Limits the number of calls in one run. Otherwise, computer players that answer each other at once could
// keep the server busy for ever.
constexpr int mostCallsAtOnce = 100'000;
}  // namespace

Timer& Timer::operator=(Timer&& other) noexcept {
    if (this != &other) {
        cancel();
        take(other);
    }
    return *this;
}

void Timer::take(Timer& other) {
    timers = std::exchange(other.timers, nullptr);
    id = other.id;
    due = other.due;
}

void Timer::cancel() {
    if (timers) timers->waiting.erase({due, id});
    timers = nullptr;
}

bool Timer::isRunning() const { return timers && timers->waiting.contains({due, id}); }

double Timer::timeLeft() const { return isRunning() ? std::max(0.0, due - timers->clock.now()) : 0; }

Timers::Key Timers::add(double milliseconds, std::function<void()> action) {
    const Key key{clock.now() + std::max(0.0, milliseconds), ++lastId};
    waiting.emplace(key, std::move(action));
    return key;
}

Timer Timers::after(double milliseconds, std::function<void()> action) {
    const auto [due, id] = add(milliseconds, std::move(action));
    return {*this, id, due};
}

void Timers::later(double milliseconds, std::function<void()> action) {
    add(milliseconds, std::move(action));
}

void Timers::runDue() {
    for (int calls = 0; calls < mostCallsAtOnce && !waiting.empty(); ++calls) {
        const auto first = waiting.begin();
        if (first->first.first > clock.now()) return;
        const auto action = std::move(first->second);
        waiting.erase(first);
        try {
            action();
        } catch (const std::exception& error) {
            failed(error);
        }
    }
}

void Timers::advance(double milliseconds) {
    const double end = clock.now() + milliseconds;
    while (!waiting.empty() && waiting.begin()->first.first <= end) {
        clock.advance(std::max(0.0, waiting.begin()->first.first - clock.now()));
        runDue();
    }
    clock.advance(std::max(0.0, end - clock.now()));
}

}  // namespace server
