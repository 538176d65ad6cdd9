// Asks the player to confirm before we leave our club, or remove a member from it.
#include "facades/MainClassS.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

namespace {
struct DiscardMember;
struct LeaveClub;
struct LeaderLeavesClub;
}  // namespace

void MainClassS::removeQuestionsAboutClub() {
    slots->remove<DiscardMember>();
    slots->remove<LeaveClub>();
    slots->remove<LeaderLeavesClub>();
}

void MainClassS::showDoYouWantToDiscardClubMemberPanel(const PlayerRecord& player) {
    if (!player) return;
    slots->remove<DiscardMember>();
    ask<DiscardMember>({.text = Storage::fill("ClubDiscardQuestion", {player->facebookName}),
                        .yes = "Discard2",
                        .no = "CancelIt",
                        .onYes = [this, player] { sendDiscardClubMember(player); }});
}

void MainClassS::makeDoYouWantToLeaveClubPanelVisible() {
    ask<LeaveClub>(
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
    ask<LeaderLeavesClub>({.text = Storage::getValue(lastMember ? "ClubLeaveQ2" : "ClubLeaveQ3"),
                           .yes = "Leave2",
                           .no = "CancelIt",
                           .onYes = [this] {
                               removeClubOptionsPanel();
                               sendLeaveClub();
                           }});
}

auto MainClassS::clubStanding() -> ClubStanding {
    const auto club = ClubDatabase::ourClub();
    if (!club) return ClubStanding::none;
    if (!ClubDatabase::amILeaderInMyClan() || club->membersSizeAsInfo < 1) return ClubStanding::member;
    return club->membersSizeAsInfo == 1 ? ClubStanding::lastMember : ClubStanding::leader;
}

void MainClassS::sendDiscardClubMember(const PlayerRecord& player) {
    ClubDatabase::lastDiscardMemberPanelOpenedForPlayer = player;
    ClubDatabase::sendDiscardMemberPacket();
}

void MainClassS::sendLeaveClub() { ClubDatabase::sendClubLeavePacket(); }
