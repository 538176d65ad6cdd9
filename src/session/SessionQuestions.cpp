// Dialogs that ask the player about leaving the game, about the account and about rating the app.
#include "engine/Runtime.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

namespace {

constexpr double deletionExtraHeight = 120;
/** In seconds. The answer is sent after this delay, so that the dialog has disappeared before the server
 * replies. */
constexpr double rewardedAnswerDelay = 0.2;

void openStorePage() {
    if (Start::isAndroid()) engine::runtime().platform().openAddress(C::marketURL);
}

void requestAccountDeletion() {
    if (OurPlayer::us.win >= C::deleting_account_game_over_win_gives_error) return;
    screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("DeleteInprogress"));
    Packet packet(C::packetCodeDeleteAccount);
    packet.putUTFStringWithShortInformer("deletenow");
    Start::logicClass->sendPacketToHost(packet);
}

void answerUnrewarded(bool rates) {
    PersistentData::setRatedAnswer(rates);
    Start::logicClass->sendUnrewardedRateAnswer(rates);
}

}  // namespace

void MainClassS::makeDoYouWantToExitPanelVisible() {
    ask<struct Exit>({.text = Storage::getValue("CloseGame"), .yes = "Close", .no = "Cancel", .onYes = [] {
                          if (Start::logicClass) Start::logicClass->connectionCloseDontTryToReconnect();
                          engine::runtime().exit();
                      }});
}

void MainClassS::makeDoYouWantToLogoutFBPanelVisible() {
    ask<struct SocialLogout>(
        {.text = Storage::getValue("FBLogout"), .yes = "Logout", .no = "Cancel", .onYes = [] {
             if (!Start::isMobile()) return;
             Start::logicClass->logoutQivFacebook();
             Start::logicClass->baglantiKoptuEkraniniGoster(C::disconnectTypeMobileFacebookLogoutSelected);
         }});
}

void MainClassS::makeDoYouWantToLogoutPanelVisible() {
    ask<struct Logout>(
        {.text = Storage::getValue("LogoutQues"), .yes = "Logout", .no = "Cancel", .onYes = [] {
             LogicClass& session = *Start::logicClass;
             session.logoutQivFacebook();
             session.appleQivLogout();
             session.baglantiKoptuEkraniniGoster(C::disconnectTypeMobileFacebookLogoutSelected);
             session.connectionCloseDontTryToReconnect();
         }});
}

void MainClassS::makeDoYouWantNewPasswordPanelVisible() {
    ask<struct NewPassword>(
        {.text = Storage::getValue("ResetPass"), .yes = "Send", .no = "Cancel", .onYes = [this] {
             requestPasswordReset();
         }});
}

void MainClassS::makeDoYouWantToDeleteAccountPanelVisible() {
    ask<struct DeleteAccount>({.text = Storage::getValue("DeleteExplain"),
                               .yes = "Delete",
                               .no = "CancelIt",
                               .onYes = [this] { makeDoYouWantToDeleteAccountPanelAreYouSureVisible(); },
                               .extraHeight = deletionExtraHeight});
}

void MainClassS::makeDoYouWantToDeleteAccountPanelAreYouSureVisible() {
    ask<struct DeleteAccountForSure>({.text = Storage::getValue("DeleteSure"),
                                      .yes = "Delete",
                                      .no = "CancelIt",
                                      .onYes = requestAccountDeletion});
}

void MainClassS::makeDoYouLikeTheAppPanelVisible() {
    ask<struct LikeTheApp>({.text = Storage::getValue(Start::isPisti ? "Review00" : "ReviewOkey00"),
                            .yes = "Yes",
                            .no = "No",
                            .onYes = [this] { makeDoYouWantToRatePanelVisible(); },
                            .onNo = [] { answerUnrewarded(false); }});
}

void MainClassS::makeDoYouWantToRatePanelVisible() {
    ask<struct Rate>({.text = Storage::getValue("Review01"),
                      .yes = "Yes",
                      .no = "MaybeLater",
                      .onYes =
                          [] {
                              answerUnrewarded(true);
                              openStorePage();
                          },
                      .onNo = [] { answerUnrewarded(false); }});
}

void MainClassS::makeDoYouWantToRateWithRewardPanelVisible(int goldReward) {
    ask<struct RateWithReward>(
        {.text = Storage::fill("ReviewRewarded", {Tools::getThousandNumberedString(goldReward)}),
         .yes = "Yes",
         .no = "MaybeLater",
         .onYes =
             [] {
                 PersistentData::setRated(true);
                 PersistentData::setRatedAnswer(true);
                 afterGlobal(rewardedAnswerDelay, [] {
                     Start::logicClass->sendRewardedRateAnswer(1);
                     openStorePage();
                 });
             },
         .onNo =
             [] {
                 PersistentData::setRated(true);
                 PersistentData::setRatedAnswer(false);
                 Start::logicClass->sendRewardedRateAnswer(0);
             }});
}
