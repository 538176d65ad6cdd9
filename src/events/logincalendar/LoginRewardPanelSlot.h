/*
 * Holds the data of one day in a control whose size depends on the design and not on the day.
 */
#pragma once
#include "facades/Vocabulary.h"

/** One day of the login calendar. */
class LoginRewardPanelSlot : public Control {
public:
    struct Day {
        std::string name;
        /* An amount of zero means that the day has no reward of this kind. */
        double gold = 0, experience = 0;
        bool isReceived = false, isToday = false;
    };
    explicit LoginRewardPanelSlot(Day day);

    /** Design units. */
    static Size size();

protected:
    void initialize() override;

private:
    void addBoxes();
    void addReward(Container& to);

    const Day day;
};
