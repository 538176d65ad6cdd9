#pragma once
#include <array>

#include "events/RewardPanel.h"
#include "model/OfOneAccount.h"
#include "ui/FittedText.h"

struct DailyQuest;

/** The quests of the day, with a button for each reward that can be collected. The panel is created anew
 * whenever the server sends our progress. */
class DailyRewardPanelS : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    /** With demo data, the panel shows invented progress instead of the progress that the server has sent. */
    explicit DailyRewardPanelS(bool useDemoData = false) : useDemoData(useDemoData) {}

    /** Whether today's games have earned a reward that we haven't collected yet. */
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
