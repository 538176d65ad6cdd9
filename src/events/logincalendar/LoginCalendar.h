#pragma once
#include <vector>

/** The rewards for signing in, one for each of seven days. The first day has the number 1. */
struct LoginCalendar {
    struct Reward {
        double gold = 0, experience = 0;
    };
    static constexpr int noDay = -1;

    /** Empty until the server has sent the rewards. */
    std::vector<Reward> rewards;
    int lastReceived = 0;
    int claimable = noDay;

    bool isReceived(int day) const { return day <= lastReceived; }
    int today() const { return claimable == noDay ? lastReceived : claimable; }
};
