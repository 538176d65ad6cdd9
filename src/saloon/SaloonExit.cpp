#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/OneRequest.h"
#include "protocol/Packet.h"
#include "saloon/SaloonEkraniS.h"

void SaloonEkraniS::makeExitFromSaloonRequestToServer() {
    static OneRequest leaving;
    if (!leaving.mayGo()) return;
    Packet request(C::packetCodeIWantToExitFromSaloon);
    request.putInt(OurPlayer::activeSaloonID);
    Start::logicClass->sendPacketToHost(request);
}
