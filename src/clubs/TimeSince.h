#pragma once
#include <algorithm>
#include <string>

#include "engine/Tools.h"

/** How long ago something happened, in the largest unit that gives at least 1: 90 minutes become 1 hour. */
struct TimeSince {
    enum Unit { second, minute, hour, day };
    long long amount;
    Unit unit;

    /** `millis` is a time on this device's clock. If it is less than a second ago or in the future, the
     * result is 1 second. */
    explicit TimeSince(double millis) {
        constexpr double longestAgo = 1e15;
        const double ago = std::clamp((engine::Tools::getTimeInMillis() - millis) / 1'000, 0.0, longestAgo);
        const auto seconds = static_cast<long long>(ago);
        if (seconds < 60)
            *this = {std::max(1LL, seconds), second};
        else if (seconds < 60 * 60)
            *this = {seconds / 60, minute};
        else if (seconds < 24 * 60 * 60)
            *this = {seconds / (60 * 60), hour};
        else
            *this = {seconds / (24 * 60 * 60), day};
    }

private:
    TimeSince(long long amount, Unit unit) : amount(amount), unit(unit) {}
};
