/*
 * Turns the player's games and the configured rewards and thresholds into the six quests, without
 * keeping any state. Quest 0 is reached from the start; the thresholds of the others are expected
 * to rise from quest to quest.
 */
#include "events/quests/DailyQuests.h"

#include "engine/Tools.h"
#include "facades/C.h"
#include "texts/Storage.h"

std::array<DailyQuest, 6> dailyQuests(int playedGames, const std::array<bool, 6>& taken) {
    const std::array gold{C::quest0_reward, C::quest1_reward, C::quest2_reward,
                          C::quest3_reward, C::quest4_reward, C::quest5_reward};
    // The leading zero lets quest 1 count as the next quest before the first game is played.
    const std::array games{0.0,
                           C::quest1_required_play,
                           C::quest2_required_play,
                           C::quest3_required_play,
                           C::quest4_required_play,
                           C::quest5_required_play};
    std::array<DailyQuest, 6> quests;
    quests[0] = {Storage::getValue("QuestOne"), gold[0], true, taken[0]};
    for (std::size_t i = 1; i < quests.size(); ++i) {
        // Only the next quest shows how many games we have played for it, such as "3/10".
        const bool isReached = playedGames >= games[i], isNext = !isReached && playedGames >= games[i - 1];
        const std::string needed = engine::Tools::getThousandNumberedString(games[i]);
        // With thresholds of 3 and 10 and 5 played games, the second shows "5/10".
        const std::string progress = isNext ? std::to_string(playedGames) + "/" : "";
        quests[i] = {Storage::fill("QuestGames", {progress + needed}), gold[i], isReached, taken[i]};
    }
    return quests;
}
