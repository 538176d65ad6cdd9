#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "saloon/SaloonEkraniS.h"

void SaloonEkraniS::makeExitFromSaloonRequestToServer() {
    if (lastSalooonExitRequestTime >= Start::logicClass->getLastPacketReceiveTime()) return;
    lastSalooonExitRequestTime = Tools::getTimeInMillis();
    Packet request(C::packetCodeIWantToExitFromSaloon);
    request.putInt(OurPlayer::activeSaloonID);
    Start::logicClass->sendPacketToHost(request);
}
