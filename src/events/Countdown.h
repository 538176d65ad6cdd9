#pragma once

/** What a clock shows that runs down and stays at zero. */
struct Countdown {
    int hours, minutes, seconds;

    static constexpr Countdown of(double millis) {
        // Servers tell the time as a real number: one that is no time at all reads as none.
        constexpr double longest = 9'999 * 3'600'000.0;
        const double left = millis > 0 ? (millis < longest ? millis : longest) : 0;
        const int seconds = static_cast<int>(left / 1000);
        return {seconds / 3600, seconds / 60 % 60, seconds % 60};
    }
};
