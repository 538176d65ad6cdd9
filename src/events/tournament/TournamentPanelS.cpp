#include "events/tournament/TournamentPanelS.h"

#include "events/tournament/TournamentRoom.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "ui/screens/PanelSlots.h"

namespace {
constexpr double pauseMillis = 2000;
constexpr double lowerThanTheMiddle = 20;  // design units
enum Request { cancelSearch = 0, join = 1 };
}  // namespace

bool TournamentRoom::isOffForUs() {
    return isTournamentChatEffectedFromIsTableChatEnabled && !C::isTableChatEnabled;
}
bool TournamentRoom::haveWeTooFewWins() {
    return tournamentChatDisabledForPlayersBelowWin != 0 &&
           OurPlayer::us.win < tournamentChatDisabledForPlayersBelowWin;
}

void TournamentPanelS::createButton_click() {
    if (Tools::getTimeInMillis() - lastRequestTime <= pauseMillis) return;
    lastRequestTime = Tools::getTimeInMillis();
    Packet request(C::packetCodeTournament);
    request.putByte(join);
    if (!writeWish(request)) return;

    isWaiting = true;
    showWaiting();
    Start::logicClass->sendPacketToHost(request);
    screens().panels().tell(&GirisEkraniS::startAnimationsNowTournamentButton);
    OurPlayer::waitingToJoinTournament = true;
}

void TournamentPanelS::resizeNow(double stageWidth, double stageHeight) {
    Panel::resizeNow(stageWidth, stageHeight);
    setY(y() + lowerThanTheMiddle);
}

void TournamentPanelS::close() {
    if (isWaiting) {
        Packet request(C::packetCodeTournament);
        request.putByte(cancelSearch);
        Start::logicClass->sendPacketToHost(request);
    }
    screens().removeTournamentPanel();
}
