// Asks the server to let us leave the table. This is the same in every game.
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
    // The saloon of a quick game has only this one table, so we leave the saloon, too.
    if (OurPlayer::activeTable && OurPlayer::isPrivateQuickGameSaloon)
        SaloonEkraniS::makeExitFromSaloonRequestToServer();
}
