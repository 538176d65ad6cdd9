// Questions that come up at the table.
#include "facades/C.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

namespace {
struct LeaveGame;
}

void MainClassS::makeDoYouWantToLeaveGamePanelVisible() {
    ask<LeaveGame>({.text = Storage::getValue(Start::isPisti ? "LeaveEx" : "LeaveQ"),
                    .yes = "Leave",
                    .no = "Cancel",
                    .onYes = [this] { askToLeaveTable(); }});
}
void MainClassS::removeDoYouWantToLeaveGamePanel() { slots->remove<LeaveGame>(); }

void MainClassS::makeDoYouWantToGoDoublePanelVisible() {
    ask<struct GoDouble>(
        {.text = Storage::getValue("GoDoubleExp"), .yes = "Accept", .no = "Cancel", .onYes = [this] {
             playForPairs();
         }});
}

void MainClassS::makeDoYouWantToDisableChatPanelVisible() {
    ask<struct DisableChat>(
        {.text = Storage::getValue("DisChatQ"), .yes = "Yes", .no = "No", .onYes = [this] {
             C::changeIsTableChatEnabled(false, true);
             makeNotificationZoneVisible(Storage::getValue("DisChatW"));
         }});
}
