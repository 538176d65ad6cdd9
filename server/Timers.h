#pragma once
#include <cstdint>
#include <exception>
#include <functional>
#include <map>
#include <optional>

#include "server/Clock.h"

namespace server {

class Timers;

/** A call that is still to come. It is called off when its owner goes or sets another one in its place. */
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

/** Calls that fall due by the server's clock, run in the order of their times. */
class Timers {
public:
    /** What a call throws ends that call alone. */
    using Failure = std::function<void(const std::exception&)>;

    Timers(Clock& clock, Failure failed) : clock(clock), failed(std::move(failed)) {}

    [[nodiscard]] Timer after(double milliseconds, std::function<void()> action);
    /** A call that nobody calls off. It must not rely on anything that may be gone by then. */
    void later(double milliseconds, std::function<void()> action);
    void runDue();
    /** Steps the clock from one due call to the next, so that each sees its own time. */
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
