// Questions to the player in the lobby: whether to watch an advert, to return to a running
// game, or to play a first game.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "lobby/GirisEkraniS.h"
#include "lobby/QuickGamePanelS.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeDoYouWantToWatchAdsPanelVisible() {
    struct WatchAds;
    const bool isNew = !slots->find<WatchAds>();
    const auto dialog =
        ask<WatchAds>({.text = Storage::fill(Start::isPisti ? "WatchQuestionPoint" : "WatchQuestion",
                                             {Tools::getThousandNumberedString(C::rewarded_ad_point_reward)}),
                       .yes = "Watch",
                       .no = "Cancel",
                       .onYes = [this] { panels().tell(&GirisEkraniS::playRewardedAdNow); }});
    if (isNew && !Start::isPisti) dialog->addGoldIconToQuestion();
}

void MainClassS::makeDoYouWantToJoinHalfGamePanelVisible() {
    ask<struct JoinHalfGame>({.text = Storage::getValue("HalfGame"),
                              .yes = "Yes",
                              .no = "No",
                              .onYes = [] { Start::logicClass->sendHalfGameJoinAnswer(true); },
                              .onNo = [] { Start::logicClass->sendHalfGameJoinAnswer(false); }});
}

void MainClassS::makeDoYouWantToJoinYourFirstGameVisible() {
    ask<struct FirstGame>({.text = Storage::getValue("FirstGameAsk"),
                           .yes = "Join",
                           .no = "CancelIt",
                           .onYes =
                               [this] {
                                   makeQuickGamePanelVisible(false, true);
                                   panels().tell(&QuickGamePanelS::createButton_click);
                                   Start::logicClass->sendLogCommon("FirstGame YES");
                               },
                           .onNo = [] { Start::logicClass->sendLogCommon("FirstGame NO"); }});
}
