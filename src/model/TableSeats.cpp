#include "model/Player.h"
#include "model/Table.h"
#include "model/TilesInPlay.h"

std::vector<Table::PlayerRecord> Table::players() const {
    return {arrayPlayers.begin(), arrayPlayers.begin() + seatCount()};
}

void Table::fillSeatsWithEmptiness() {
    arrayPlayers.clear();
    arrayPlayerReady.clear();
}

void Table::addPlayerToSeat(int seat, PlayerRecord player) { arrayPlayers.set(seat, std::move(player)); }

void Table::emptySeat(int seat, bool botTakesOver) {
    if (!Seats<int>::has(seat)) return;
    arrayPlayers.set(seat, nullptr);
    arrayPlayerReady.clear();
    if (botTakesOver) isPlayerBot.set(seat, ++botAmount);
}

void Table::gameFinished() {
    turnActive = gameStarted = goDoubleEnabled = false;
    for (int seat = 0; seat < seatCount(); ++seat)
        if (arrayPlayers[seat] && arrayPlayers[seat]->disconnectedBotIsPlaying) emptySeat(seat);
}

int Table::getCurrentPlayerAmount() const {
    return static_cast<int>(
        std::ranges::count_if(players(), [](const auto& player) { return player != nullptr; }));
}

int Table::SearchPlayerInTablePlayers(int playerIndex) const {
    for (int seat = 0; seat < seatCount(); ++seat)
        if (arrayPlayers[seat] && arrayPlayers[seat]->playerIndex == playerIndex) return seat;
    return -1;
}

int Table::seatOfAccount(const Player& player) const {
    for (int seat = 0; seat < seatCount(); ++seat)
        if (arrayPlayers[seat] && arrayPlayers[seat]->facebookID == player.facebookID) return seat;
    return -1;
}

int Table::getCardAmountOfPlayer(const Player& player) const {
    const int seat = seatOfAccount(player);
    return seat < 0 ? 0 : game->cardsInHandOf(seat);
}

int Table::getTotalPointOfPlayer(const Player& player) const {
    const int seat = seatOfAccount(player);
    if (seat < 0) return 0;
    return game->pointsOf(seat) + (esliMi ? game->pointsOf((seat + 2) % Seats<int>::count) : 0);
}

int Table::InActiveTurnTeamTotal(int team) const {
    const int first = team == 0 ? 0 : 1;
    return game->pointsOf(first) + (playerAmount == 2 ? 0 : game->pointsOf(first + 2));
}

int Table::getTeamPointOfPlace(int place) const {
    return turnActive ? InActiveTurnTeamTotal(whichTeamSeatIn(VSeat(place))) : 0;
}

std::vector<Tile> Table::playerTiles() const {
    const auto tiles = gameAs<TilesInPlay>();
    return tiles ? tiles->hand() : std::vector<Tile>{};
}

bool Table::isSeatFilledByPlayerOrBot(int seat) const {
    return arrayPlayers[seat] || (gameStarted && isPlayerBot[seat] != -1);
}

int Table::howManyBotIsThereInTable() const {
    int bots = 0;
    for (int seat = 0; seat < seatCount(); ++seat)
        bots += gameStarted && !arrayPlayers[seat] && isPlayerBot[seat] != -1;
    return bots;
}

int Table::howManyPlayersAreThereWithBots() const {
    int taken = 0;
    for (int seat = 0; seat < seatCount(); ++seat) taken += arrayPlayers[seat] || isPlayerBot[seat] != -1;
    return taken;
}

std::string Table::InActiveTurnNameOfPlayer(int seat) const {
    if (const auto& player = arrayPlayers[seat]) return player->facebookName;
    // Some games start with empty seats. Nobody plays there, so they have no name.
    return gameStarted && isPlayerBot[seat] != -1 ? "Bot " + std::to_string(isPlayerBot[seat]) : "-";
}

std::string Table::getHostNameText() const {
    const auto& host = arrayPlayers[hostSeatID];
    return host ? host->facebookName : "";
}

int Table::VSeat(int place) const {
    const bool isSeated = mySeat >= 0 && mySeat < playerAmount;
    if ((playerAmount != 2 && playerAmount != 4) || !isSeated || place < 0 || place >= playerAmount) return 0;
    return (place + mySeat) % playerAmount;
}

int Table::getSeatIndexFromUIPositionIndex(int position) const {
    constexpr int noSeat = 3;
    const bool isSeated = Seats<int>::has(mySeat);
    if (playerAmount == 2) {
        if (position == 1) return isSeated ? (mySeat + 1) % 2 : 0;
        if (position == 2) return isSeated ? mySeat : 1;
        return noSeat;
    }
    if (position < 0 || position > 3) position = 3;
    // The places are those of the previous player (0), the opposite player (1), ourselves (2) and the next
    // player (3). `stepsFromUs` contains the distance from our seat to the seat at each place.
    // `whenNotSeated` contains the seat at each place while we have no seat at the table.
    constexpr int stepsFromUs[] = {3, 2, 0, 1}, whenNotSeated[] = {1, 0, 2, 3};
    return isSeated ? (mySeat + stepsFromUs[position]) % 4 : whenNotSeated[position];
}

int Table::getUIPositionIndexFromSeatIndex(int seat) const {
    for (int position = 0; position < Seats<int>::count; ++position)
        if (getSeatIndexFromUIPositionIndex(position) == seat) return position;
    return -1;
}

int Table::getPreviousServerSeatFromThisSeat(int seat) const {
    int previous = seat;
    for (int step = 0; step < Seats<int>::count; ++step) {
        previous = previous <= 0 ? Seats<int>::count - 1 : previous - 1;
        if (isSeatFilledByPlayerOrBot(previous)) return previous;
    }
    return seat;
}
