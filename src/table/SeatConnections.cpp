#include "table/SeatConnections.h"

#include "facades/C.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "protocol/Fields.h"

std::vector<SeatConnection> readConnections(ByteBuffer& body) {
    return fields::list(body.readByte(), [&] {
        const int seat = body.readByte();
        return SeatConnection{seat, body.readByte()};
    });
}

void markConnections(const std::vector<SeatConnection>& connections) {
    for (const auto& [seat, state] : connections) {
        const auto player = OurPlayer::activeTable->arrayPlayers[seat];
        if (!player) continue;
        if (state == C::seatConnectionExitConfirmed) player->disconnectedBotIsPlaying = true;
        if (state == C::seatConnectionExitNotConfirmed) player->waitingUserToReconnectToServer = true;
    }
}
