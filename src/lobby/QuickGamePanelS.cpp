#include "lobby/QuickGamePanelS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "model/QuickGameSearch.h"
#include "protocol/Packet.h"
#include "ui/screens/PanelSlots.h"

namespace {

constexpr double pauseMillis = 2000;
constexpr int search = 1;

}  // namespace

void QuickGamePanelS::createButton_click() {
    if (isSearching || Tools::getTimeInMillis() - lastRequestTime <= pauseMillis) return;
    Packet request(C::packetCodeQuickGame);
    request.putByte(search);
    if (!writeWish(request)) return;
    lastRequestTime = Tools::getTimeInMillis();
    isSearching = true;
    showWaiting();
    Start::logicClass->sendPacketToHost(request);
    screens().panels().tell(&GirisEkraniS::startAnimationsNowQuickGameButton);
    OurPlayer::waitingToJoinQuickGame = true;
    if (minimizeWhenClickedSearch) setVisible(false);
}

void QuickGamePanelS::ekraniKapat() {
    endQuickGameSearch();
    screens().removeQuickGamePanel();
}
