#pragma once
#include <array>
#include <string>

/** One of the quests of the day, with the player's progress. */
struct DailyQuest {
    std::string text;
    double gold = 0;
    bool isReached = false;
    bool isTaken = false;

    bool isWaiting() const { return isReached && !isTaken; }
};

/** The quests of the day: first the daily bonus, then the rewards for a number of games. */
std::array<DailyQuest, 6> dailyQuests(int playedGames, const std::array<bool, 6>& taken);
