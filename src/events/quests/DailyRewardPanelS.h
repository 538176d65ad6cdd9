#pragma once
#include <array>

#include "events/RewardPanel.h"
#include "model/OfOneAccount.h"
#include "ui/FittedText.h"

struct DailyQuest;

/** The quests of the day: what they ask for, and a button for each reward that waits. It is built anew
 * whenever the server tells how we stand. */
class DailyRewardPanelS : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    /** Demo data shows a day's middle, whatever the server said. */
    explicit DailyRewardPanelS(bool useDemoData = false) : useDemoData(useDemoData) {}

    /** Whether the games of today have earned something that wasn't collected yet. */
    static bool isThereActionWeCanMake();

protected:
    void initialize() override;

private:
    void addHeading();
    void addLight(double top);
    void addQuest(int index, const DailyQuest& quest, double top);
    void addTaken(const DailyQuest& quest, double middle);
    void addCountdown();
    void refreshCountdown();
    void collect(int quest);
    static void requestNewDay();

    const bool useDemoData;
    double endTimeMillis = 0;
    FittedText timeLabel;

    static inline std::array<double, 6> lastQuestSendTimes{};
    static inline double lastMidnightRefreshRequestTime = 0;
    static inline const OfOneAccount pace{[] {
        lastQuestSendTimes = {};
        lastMidnightRefreshRequestTime = 0;
    }};
};
