#pragma once
#include <array>
#include <string>

/** One of the day's quests, as far as the player has come with it. */
struct DailyQuest {
    std::string text;
    double gold = 0;
    bool isReached = false;
    bool isTaken = false;

    bool isWaiting() const { return isReached && !isTaken; }
};

/** The daily bonus, then what players get for their games of the day. */
std::array<DailyQuest, 6> dailyQuests(int playedGames, const std::array<bool, 6>& taken);
