#pragma once
#include "server/links/Message.h"
#include "support/PacketNames.h"

/** The packets that the server sends when we enter a saloon and sit down at a table. Tests that begin in a
 * saloon or at a table give these packets to the client. */
namespace said {

using server::Message;
inline constexpr int saloon = 4, table = 7;

inline Message saloonEntered(bool isPrivateQuickGame = false) {
    Message message = Message{tells::saloonEntered}.int32(saloon).int32(0).text("Salon");
    return message.flag(isPrivateQuickGame).text("Saloon");
}

inline Message nameAndWins(Message message, int index, const char* name) {
    message.int32(index).text("account").text(name).int32(0);
    return message.flag(false).flag(false).int32(5).flag(false);
}
inline Message looks(Message message) { return message.byte(0).byte(2).text(""); }

/** Adds a player of the saloon to a packet. If the packet is a list of players, it also contains a byte that
 * marks this player as sitting at a table. */
inline Message saloonPlayer(Message message, int index, const char* name, bool isListed = false) {
    message = nameAndWins(message, index, name);
    if (isListed) message.byte(1);
    return looks(message).real(5'000).int16(7).flag(true);
}
inline Message playerCame(int index, const char* name) {
    return saloonPlayer(Message{tells::playerEntered}.int32(saloon), index, name);
}

inline Message weSatDown(int seat, int seats = 4) {
    return Message{tells::satDown}.int32(saloon).int32(table).byte(seats).byte(seat);
}
inline Message neighbourSatDown(int seat, int index, const char* name, int where = table) {
    const auto message =
        nameAndWins(Message{tells::seatTaken}.int32(saloon).int32(where).byte(seat), index, name);
    return looks(message).int16(3).flag(true).real(9'000.7);
}

}  // namespace said
