#pragma once
#include <vector>

/** Seven days of rewards for signing in. Days count from 1. */
struct LoginCalendar {
    struct Reward {
        double gold = 0, experience = 0;
    };
    static constexpr int noDay = -1;

    /** Empty until the server has told them. */
    std::vector<Reward> rewards;
    int lastReceived = 0;
    int claimable = noDay;

    bool isReceived(int day) const { return day <= lastReceived; }
    int today() const { return claimable == noDay ? lastReceived : claimable; }
};
