// Questions about leaving a club, or making somebody leave it.
#include "facades/MainClassS.h"
#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

void MainClassS::showDoYouWantToDiscardClubMemberPanel(const PlayerRecord& player) {
    struct DiscardMember;
    if (!player) return;
    slots->remove<DiscardMember>();
    ask<DiscardMember>({.text = Storage::getValue("ClubDiscardQuestionP1") + player->facebookName +
                                Storage::getValue("ClubDiscardQuestionP2"),
                        .yes = "Discard2",
                        .no = "CancelIt",
                        .onYes = [this, player] { sendDiscardClubMember(player); }});
}

void MainClassS::makeDoYouWantToLeaveClubPanelVisible() {
    ask<struct LeaveClub>(
        {.text = Storage::getValue("ClubLeaveQ"), .yes = "Leave2", .no = "CancelIt", .onYes = [this] {
             const ClubStanding standing = clubStanding();
             if (standing == ClubStanding::leader || standing == ClubStanding::lastMember)
                 return makeDoYouWantToLeaveClubWhenLeaderPanelVisible(standing == ClubStanding::lastMember);
             if (standing == ClubStanding::none) return;
             removeClubOptionsPanel();
             sendLeaveClub();
         }});
}

void MainClassS::makeDoYouWantToLeaveClubWhenLeaderPanelVisible(bool lastMember) {
    ask<struct LeaderLeavesClub>({.text = Storage::getValue(lastMember ? "ClubLeaveQ2" : "ClubLeaveQ3"),
                                  .yes = "Leave2",
                                  .no = "CancelIt",
                                  .onYes = [this] {
                                      removeClubOptionsPanel();
                                      sendLeaveClub();
                                  }});
}
