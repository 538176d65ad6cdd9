// Questions that the player answers with yes or no at the table, for example before leaving a running game.
#include "facades/C.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

namespace {
struct LeaveGame;
struct GoDouble;
struct DisableChat;
}  // namespace

void MainClassS::makeDoYouWantToLeaveGamePanelVisible() {
    ask<LeaveGame>({.text = Storage::getValue(Start::isPisti ? "LeaveEx" : "LeaveQ"),
                    .yes = "Leave",
                    .no = "Cancel",
                    .onYes = [this] { askToLeaveTable(); },
                    .isAboutGame = true});
}
void MainClassS::removeQuestionsAboutGame() {
    slots->remove<LeaveGame>();
    slots->remove<GoDouble>();
}
void MainClassS::removeQuestionsAboutTable() {
    removeQuestionsAboutGame();
    slots->remove<DisableChat>();
}

void MainClassS::makeDoYouWantToGoDoublePanelVisible() {
    ask<GoDouble>({.text = Storage::getValue("GoDoubleExp"),
                   .yes = "Accept",
                   .no = "Cancel",
                   .onYes = [this] { playForPairs(); },
                   .isAboutGame = true});
}

void MainClassS::makeDoYouWantToDisableChatPanelVisible() {
    ask<DisableChat>({.text = Storage::getValue("DisChatQ"),
                      .yes = "Yes",
                      .no = "No",
                      .onYes =
                          [this] {
                              C::changeIsTableChatEnabled(false, true);
                              makeNotificationZoneVisible(Storage::getValue("DisChatW"));
                          },
                      .isAboutGame = true});
}
