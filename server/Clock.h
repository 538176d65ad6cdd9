#pragma once
#include <chrono>

namespace server {

/** The server's time in milliseconds since 1970: the wall's, or one that stands still until it is stepped. */
class Clock {
public:
    enum class Kind { wall, stepped };

    constexpr Clock(Kind kind) : kind(kind) {}

    double now() const { return (kind == Kind::wall ? wallTime() : steppedStart) + added; }
    void advance(double milliseconds) { added += milliseconds; }
    bool isStepped() const { return kind == Kind::stepped; }

private:
    static double wallTime() {
        using namespace std::chrono;
        return static_cast<double>(
            duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count());
    }

    static constexpr double steppedStart = 1'700'000'000'000;
    Kind kind;
    double added = 0;
};

}  // namespace server
