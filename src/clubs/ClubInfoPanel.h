#pragma once
#include <array>

#include "clubs/CaptionedValue.h"
#include "model/ClubData.h"
#include "ui/DesignUnits.h"

class ButtonNotificationRound;
class MButton;

/** What a club is like, who is in it, and the one thing that we can do: join it, or run it. */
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
