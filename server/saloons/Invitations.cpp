#include "server/saloons/Invitations.h"

#include <algorithm>

#include "server/World.h"

namespace server {

namespace {

bool hasTime(const Player& guest) { return guest.saloon && !guest.table && guest.invitations; }

Message invitationTo(const Table& table) {
    return Message{tells::invitation}.int32(table.saloon.id).int32(table.id);
}

}  // namespace

Invitations::Invitations(World& world) : world(world) {
    world.requests.serve(asks::invite, [this](Player& player, const Fields& wish) {
        if (const auto* guest = this->world.players.find(wish.number("player"))) invite(player, *guest);
    });
}

void Invitations::invite(const Player& player, const Player& guest) const {
    auto* table = player.table;
    if (!table || table->game || !hasTime(guest) || guest.saloon != player.saloon) return;
    if (world.blocks.has(guest, player)) return;
    const bool onlyTheHost = world.settings.number("28", 1) != 0;
    const bool isHost = table->host == table->seatOf(player);
    if (onlyTheHost && !isHost) return;
    if (table->taken() == table->rules.seats) return;  // the last seat was taken in the meantime
    if (isHost) table->kicked.erase(guest.index);
    if (guest.isHouse) return world.house.beInvited(guest, *table);
    if (isHost) table->expected = {world.wire.clock.now(), &guest};
    guest.tell(invitationTo(*table));
}

bool Invitations::comeFromTheHouse(const Player& guest) const {
    if (!hasTime(guest)) return false;
    const auto& tables = guest.saloon->tables;
    const auto free = std::ranges::find_if(tables, [](const auto& table) {
        return !table->game && table->taken() > 0 && table->taken() < table->rules.needed;
    });
    if (free == tables.end()) return false;
    guest.tell(invitationTo(**free));
    return true;
}

}  // namespace server
