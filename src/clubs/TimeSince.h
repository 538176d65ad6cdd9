#pragma once
#include <algorithm>
#include <string>

#include "engine/Tools.h"

/** How long ago something was, as players say it: in the largest unit of which there is a whole one. */
struct TimeSince {
    enum Unit { second, minute, hour, day };
    long long amount;
    Unit unit;

    /** On our clock. What was a moment ago, or lies ahead, was a second ago. */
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
