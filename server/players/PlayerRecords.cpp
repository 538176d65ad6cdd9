#include "server/players/PlayerRecords.h"

#include "server/World.h"
#include "server/saloons/Saloon.h"

namespace server {

namespace {

void addName(Message& message, const Player& player) {
    message.int32(player.index).text(player.id).text(player.name).int32(0);
    message.flag(player.elite.isOn).flag(player.shield.isOn).int32(player.wins).flag(player.boost.isOn);
}

void addLooks(Message& message, const Player& player) {
    message.byte(0).byte(player.avatar).text(hiddenId);
    message.real(player.gold).int16(player.level).flag(player.invitations);
}

}  // namespace

void addPlayer(Message& message, const Player& player) {
    addName(message, player);
    addLooks(message, player);
}

void addListedPlayer(Message& message, const Player& player) {
    addName(message, player);
    message.byte(player.table != nullptr);
    addLooks(message, player);
}

Message newValuesOf(const Player& player) {
    return Message{tells::playerChanged}
        .int32(player.saloon ? player.saloon->id : -1)
        .int32(player.index)
        .int32(0)
        .int32(player.wins)
        .byte(0)
        .byte(player.avatar)
        .text(player.name)
        .int16(player.level)
        .real(player.gold);
}

Message numbersOf(const Player& player, const World& world) {
    Message numbers{tells::statistics};
    numbers.int32(player.index).int32(player.wins).int32(player.losses).int32(player.gamesLeft);
    numbers.real(player.gold).real(player.highestGold).real(player.startTime);
    if (world.wire.edition == Edition::gin)
        numbers.int32(player.knocks).int32(player.gins).int32(player.undercuts);
    world.clubs.addEmblem(numbers, player);
    for (const int medals : player.medals) numbers.int16(medals);
    return numbers.byte(player.league);
}

}  // namespace server
