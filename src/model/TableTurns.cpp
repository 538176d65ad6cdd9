#include "model/Table.h"
#include "protocol/PacketTime.h"

void Table::setGameStartStatus(int status) {
    arrayPlayerReady.clear();
    gameStarted = (status & gameRuns) != 0;
    if (gameStarted) {
        isPlayerBot.clear();
        botAmount = 0;
        newGameStartingNow();
    } else {
        for (int seat = 0; seat < Seats<bool>::count; ++seat)
            arrayPlayerReady.set(seat, (status >> seat & 1) != 0);
    }
}

void Table::newGameStartingNow() {
    game->newGameStarting();
    atLeastOneGameStarted = true;
}

bool Table::isServerSeatGreen(int seat) const {
    return seat != -1 && (arrayPlayerReady[seat] || (turnActive && seat == playSeat));
}

bool Table::isAllPlayersReadyToStartGame() const {
    return std::all_of(arrayPlayerReady.begin(), arrayPlayerReady.begin() + seatCount(),
                       [](bool isReady) { return isReady; });
}

void Table::setNextPlaySeat(double moveMillis, int seat) {
    playSeat = seat != nextSeat ? seat : playerAmount < 1 ? 0 : (playSeat + 1) % playerAmount;
    playSeatStartMillis = PacketTime::millis();
    turnMillis = moveMillis;
}

void Table::setCurrentSeatRemainingTime(double remainingMillis) {
    const double toldAt = PacketTime::millis();
    if (remainingMillis < turnMillis) {
        playSeatStartMillis = toldAt - (turnMillis - remainingMillis);
    } else {
        playSeatStartMillis = toldAt;
        turnMillis = remainingMillis;
    }
}
