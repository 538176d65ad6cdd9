#pragma once
#include <cstdint>
#include <exception>
#include <functional>
#include <map>
#include <optional>

#include "server/Clock.h"

namespace server {

class Timers;

/** A function call that is due later. The call is cancelled when this object is destroyed, or when another
 * timer is assigned to it. */
class Timer {
public:
    Timer() = default;
    Timer(Timer&& other) noexcept { take(other); }
    Timer& operator=(Timer&& other) noexcept;
    ~Timer() { cancel(); }

    void cancel();
    bool isRunning() const;
    double timeLeft() const;

private:
    friend class Timers;
    Timer(Timers& timers, std::uint64_t id, double due) : timers(&timers), id(id), due(due) {}
    void take(Timer& other);

    Timers* timers = nullptr;
    std::uint64_t id = 0;
    double due = 0;
};

/** Calls functions when they are due by the server's clock, in the order of their times. */
class Timers {
public:
    /** Receives the exception of a call that has failed. The other calls still run. */
    using Failure = std::function<void(const std::exception&)>;

    Timers(Clock& clock, Failure failed) : clock(clock), failed(std::move(failed)) {}

    [[nodiscard]] Timer after(double milliseconds, std::function<void()> action);
    /** Like `after`, but the call can't be cancelled. So the action must not use objects that may be
     * destroyed before the call. */
    void later(double milliseconds, std::function<void()> action);
    void runDue();
    /** Moves the clock forward from one due call to the next, so that each call runs at its own time. */
    void advance(double milliseconds);

private:
    friend class Timer;
    using Key = std::pair<double, std::uint64_t>;

    Key add(double milliseconds, std::function<void()> action);

    Clock& clock;
    Failure failed;
    std::map<Key, std::function<void()>> waiting;
    std::uint64_t lastId = 0;
};

}  // namespace server
