#pragma once

/** The remaining time in hours, minutes and seconds. It stays at zero after the end. */
struct Countdown {
    int hours, minutes, seconds;

    static constexpr Countdown of(double millis) {
        // The server sends times as `double`. A value that isn't a number becomes 0, and a very large one is
        // limited, so that the seconds fit into an `int`.
        constexpr double longest = 9'999 * 3'600'000.0;
        const double left = millis > 0 ? (millis < longest ? millis : longest) : 0;
        const int seconds = static_cast<int>(left / 1000);
        return {seconds / 3600, seconds / 60 % 60, seconds % 60};
    }
};
