// How we leave a table, in every game.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "saloon/SaloonEkraniS.h"

void MainClassS::askToLeaveTable() {
    static double lastTableExitRequestTime = 0;
    const auto table = OurPlayer::activeTable;
    // One request until the server says something.
    if (!table || lastTableExitRequestTime >= Start::logicClass->getLastPacketReceiveTime()) return;
    lastTableExitRequestTime = Tools::getTimeInMillis();
    Packet request(C::packetCodeIWantToExitFromMyTable);
    request.putInt(OurPlayer::activeSaloonID);
    request.putInt(table->tableID);
    request.putBoolean(table->gameStarted);
    Start::logicClass->sendPacketToHost(request);
    // The saloon of a quick game exists for its one table.
    if (OurPlayer::activeTable && OurPlayer::isPrivateQuickGameSaloon)
        SaloonEkraniS::makeExitFromSaloonRequestToServer();
}
