#pragma once
#include <array>

#include "clubs/CaptionedValue.h"
#include "model/ClubData.h"
#include "ui/DesignUnits.h"

class ButtonNotificationRound;
class MButton;

/** The facts and members of a club. A button opens the options of our own club, or joins another club. */
class ClubInfoPanel : public Control {
public:
    ClubInfoPanel(double width, double height, std::shared_ptr<ClubData> club);

    void refreshInfoData();
    void refreshMembersData();
    void refreshJoinButton();
    void refreshNotificationCount();

protected:
    void initialize() override;

private:
    void addFacts();
    void addActions();
    void addMembers();
    void showMember(const ListRow& row);

    const std::shared_ptr<ClubData> club;
    std::array<CaptionedValue, 5> facts;
    CaptionedValue seasonsLine;
    Ref<MButton> seasonsButton, optionsButton, joinButton;
    Ref<Label> motto;
    FittedText waitingText;
    Ref<ButtonNotificationRound> optionsCounter;
    Ref<List> members;
};
