#pragma once
#include "events/RewardPanel.h"
#include "events/logincalendar/LoginCalendar.h"
#include "model/OfOneAccount.h"

/** The calendar of the login rewards, with a button that claims today's reward. The panel is created anew
 * whenever the server sends the state of the calendar. In 101, the panel has an older design. */
class LoginRewardPanel : public RewardPanel {
public:
    WhenGameBegins whenGameBegins() const override { return waits; }

    static inline LoginCalendar calendar;
    static bool canClaimNow();

protected:
    void initialize() override;

private:
    void addBoard();
    void addOlderBoard();
    void addHint();
    void addDays();
    void addClaimButton();
    static void requestState();
    static void claim();

    static inline double lastReceiveClickTime = 0, lastMidnightRefreshRequestTime = 0;
    static inline const OfOneAccount daysAndPace{[] {
        calendar = {};
        lastReceiveClickTime = lastMidnightRefreshRequestTime = 0;
    }};
};
