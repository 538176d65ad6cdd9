#include "model/GameInPlay.h"

#include "facades/Start.h"
#include "model/CardsOfGin.h"
#include "model/CardsOfRummy.h"
#include "model/PistiDeal.h"
#include "model/Player.h"
#include "model/Table.h"
#include "model/TilesInPlay.h"
#include "model/TilesOf101.h"

std::shared_ptr<GameInPlay> newGameInPlay() {
    if (Start::isPisti) return std::make_shared<PistiDeal>();
    if (Start::is101) return std::make_shared<TilesOf101>();
    if (Start::isOkey) return std::make_shared<TilesInPlay>();
    if (Start::isRummy) return std::make_shared<CardsOfRummy>();
    return std::make_shared<CardsOfGin>();
}

void GameInPlay::playerLeft(Table& table, int seat) const {
    const auto player = table.arrayPlayers[seat];
    if (!table.gameStarted || !player) return table.emptySeat(seat);
    player->waitingUserToReconnectToServer = false;
    player->disconnectedBotIsPlaying = true;
}
