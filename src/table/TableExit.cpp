// How we leave a table, in every game.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/OneRequest.h"
#include "protocol/Packet.h"
#include "saloon/SaloonEkraniS.h"

void MainClassS::askToLeaveTable() {
    static OneRequest leaving;
    const auto table = OurPlayer::activeTable;
    if (!table || !leaving.mayGo()) return;
    Packet request(C::packetCodeIWantToExitFromMyTable);
    request.putInt(OurPlayer::activeSaloonID);
    request.putInt(table->tableID);
    request.putBoolean(table->gameStarted);
    Start::logicClass->sendPacketToHost(request);
    // The saloon of a quick game exists for its one table.
    if (OurPlayer::activeTable && OurPlayer::isPrivateQuickGameSaloon)
        SaloonEkraniS::makeExitFromSaloonRequestToServer();
}
