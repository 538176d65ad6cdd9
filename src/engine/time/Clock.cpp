#include "engine/time/Clock.h"

#include <ctime>

#include "engine/Runtime.h"

namespace engine {
namespace {

double read(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return static_cast<double>(now.tv_sec) * 1000 + static_cast<double>(now.tv_nsec) / 1e6;
}

}  // namespace

SteadyClock::SteadyClock() : wallAtStart(read(CLOCK_REALTIME)), countAtStart(read(CLOCK_BOOTTIME)) {}

double SteadyClock::wallMillis() const { return wallAtStart + runMillis(); }
double SteadyClock::runMillis() const { return read(CLOCK_BOOTTIME) - countAtStart; }

double wallMillis() { return runtime().clock().wallMillis(); }
double runMillis() { return runtime().clock().runMillis(); }

}  // namespace engine
