#pragma once
#include <ctime>

namespace server {

/** The server's time in milliseconds since 1970. A wall clock starts with the machine's date and time. Then
 * it runs evenly, even if somebody changes the machine's clock. A stepped clock, for tests, moves only when
 * `advance` is called. */
class Clock {
public:
    enum class Kind { wall, stepped };

    Clock(Kind kind)
        : kind(kind),
          start(kind == Kind::wall ? read(CLOCK_REALTIME) - read(CLOCK_BOOTTIME) : steppedStart) {}

    double now() const { return start + (kind == Kind::wall ? read(CLOCK_BOOTTIME) : 0) + added; }
    void advance(double milliseconds) { added += milliseconds; }
    bool isStepped() const { return kind == Kind::stepped; }

private:
    static double read(clockid_t which) {
        timespec time{};
        clock_gettime(which, &time);
        return static_cast<double>(time.tv_sec) * 1'000 + static_cast<double>(time.tv_nsec / 1'000'000);
    }

    static constexpr double steppedStart = 1'700'000'000'000;
    Kind kind;
    double start;
    double added = 0;
};

}  // namespace server
